using System.Globalization;
using System.Reflection;
using Xunit.Sdk;

namespace Dravik.Tests;

/// <summary>
/// The games of a test draw the same numbers in every run, whatever ran before: a failure can be repeated.
/// TEST_SEED=7 gives all tests other numbers.
/// </summary>
public sealed class SeededAttribute : BeforeAfterTestAttribute
{
    static readonly int shift = int.Parse(Environment.GetEnvironmentVariable("TEST_SEED") ?? "0", CultureInfo.InvariantCulture);
    static Random seeds = new(shift);

    public static int NextSeed() => seeds.Next();

    public override void Before(MethodInfo methodUnderTest) =>
        seeds = new(methodUnderTest.Name.Aggregate(shift, (hash, letter) => unchecked(hash * 31 + letter)));
}
