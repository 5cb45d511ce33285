/*
 * Holds one record for each kind of value, and the visitor through which a platform handles them
 * without testing types. The platform calls Accept with itself and some data, and the record calls
 * back the Visit overload for its own type, passing the data through.
 */
namespace Dravik.Services.AnalyticsUtility;

/// <summary>A named value that each platform writes in its own way.</summary>
public interface IAnalyticsParameter
{
    string Name { get; }

    /// <summary>
    /// The data is whatever the visitor works with; AnalyticsPlatform passes the list that it
    /// fills.
    /// </summary>
    void Accept<TData>(IAnalyticsParameterVisitor<TData> visitor, TData data);
}

/// <summary>
/// A new kind of parameter needs an overload here, and then each visitor has to implement it before
/// the code compiles.
/// </summary>
public interface IAnalyticsParameterVisitor<in TData>
{
    void Visit(StringAnalyticsParameter parameter, TData data);
    void Visit(IntAnalyticsParameter parameter, TData data);
    void Visit(FloatAnalyticsParameter parameter, TData data);
    void Visit(BoolAnalyticsParameter parameter, TData data);
    void Visit(GuidAnalyticsParameter parameter, TData data);
}

public sealed record StringAnalyticsParameter(string Name, string Value) : IAnalyticsParameter
{
    /// <summary>
    /// The overload is chosen by the static type of "this", which is why each record has this line
    /// itself instead of inheriting it.
    /// </summary>
    public void Accept<TData>(IAnalyticsParameterVisitor<TData> visitor, TData data) => visitor.Visit(this, data);
}

public sealed record IntAnalyticsParameter(string Name, int Value) : IAnalyticsParameter
{
    public void Accept<TData>(IAnalyticsParameterVisitor<TData> visitor, TData data) => visitor.Visit(this, data);
}

/// <summary>
/// Value stays as given and Rounded is worked out on each read: 0.125 gives 0.12 and 0.375 gives
/// 0.38.
/// </summary>
public sealed record FloatAnalyticsParameter(string Name, float Value) : IAnalyticsParameter
{
    /// <summary>To two decimals, ties to the even digit.</summary>
    public double Rounded => Math.Round((double)Value, 2);

    public void Accept<TData>(IAnalyticsParameterVisitor<TData> visitor, TData data) => visitor.Visit(this, data);
}

public sealed record BoolAnalyticsParameter(string Name, bool Value) : IAnalyticsParameter
{
    public void Accept<TData>(IAnalyticsParameterVisitor<TData> visitor, TData data) => visitor.Visit(this, data);
}

public sealed record GuidAnalyticsParameter(string Name, Guid Value) : IAnalyticsParameter
{
    public void Accept<TData>(IAnalyticsParameterVisitor<TData> visitor, TData data) => visitor.Visit(this, data);
}
