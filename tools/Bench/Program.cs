/*
 * Measures the game's speed and memory and prints the figures against their budgets. Without
 * `--apart` it runs the chosen trials, all when no name is given, and exits with 0 only if the
 * budgets hold; an unknown name gives 2. Trials start this same program again with `--apart`, a
 * name and a subject.
 */
using System.Globalization;
using Dravik.Engine.Assets;
using Dravik.Engine.Logging;
using Dravik.Tools.Bench;

Log.Sink = (level, message, error) =>
{
    if (level == LogLevel.Error) Console.Error.WriteLine($"{message} {error}");
};
Trial[] trials = [new StartTrial(), new RestTrial(), new IdleTrial(), new GrowthTrial(), new StutterTrial(), new EndlessTrial(), new ViewsTrial()];
// A child's standard output is read back as figures by MeasureApart, so this branch leaves before
// Report prints its table.
if (args is [Trial.Apart, var name, var subject])
{
    Content.Open(Sitting.ShippedContent);
    Array.Find(trials, trial => trial.Name == name)!.Measure(subject);
    return 0;
}

var names = args.Except(["--once"]).ToList();
if (!names.TrueForAll(name => Array.Exists(trials, trial => trial.Name == name)))
{
    Console.Error.WriteLine($"Usage: ./bench [--once] [{string.Join(' ', trials.Select(trial => trial.Name))}]");
    return 2;
}
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var report = new Report();
foreach (var trial in trials.Where(trial => names.Count == 0 || names.Contains(trial.Name)))
    report.Add(trial.Run(args.Contains("--once") ? 1 : trial.Runs));
report.End();
return report.AllHold ? 0 : 1;
