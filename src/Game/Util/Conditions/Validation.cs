namespace Dravik.Util.Conditions;

public enum ValidationLogType { Info, Warning, Error }

public enum ValidationResultType { Success, Error }

public sealed record ValidationLog(ValidationLogType ValidationLogType, string LogMessage);

public sealed record ValidationResult(ValidationResultType ValidationResultType, IReadOnlyList<ValidationLog> ValidationLogs);

/// <summary>Gathers what a check finds, after what an inner check found. One error fails it.</summary>
public sealed class ValidationBuilder(ValidationResult? nestedResult = null)
{
    readonly List<ValidationLog> logs = [.. nestedResult?.ValidationLogs ?? []];
    ValidationResultType type = nestedResult?.ValidationResultType ?? ValidationResultType.Success;

    public void LogInfo(string message) => logs.Add(new(ValidationLogType.Info, message));
    public void LogWarning(string message) => logs.Add(new(ValidationLogType.Warning, message));

    public void LogError(string message)
    {
        logs.Add(new(ValidationLogType.Error, message));
        type = ValidationResultType.Error;
    }

    /// <summary>The result shares the builder's list: later logs show in it, but don't change its type.</summary>
    public ValidationResult Build() => new(type, logs);
}
