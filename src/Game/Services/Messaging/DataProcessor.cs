namespace Dravik.Services.Messaging;

/// <summary>Takes a link or a message that carries all of its keys, and acts on it. Any other is left to the next processor.</summary>
public abstract class DataProcessor
{
    /// <summary>The values of the required keys.</summary>
    public Dictionary<string, string> Data { get; } = [];

    public abstract IReadOnlyList<string> RequiredKeys { get; }

    public abstract void Execute(Contexts contexts);

    public void Process(Contexts contexts)
    {
        if (Peek(contexts.app) is not { } data || !RequiredKeys.All(data.ContainsKey)) return;
        Consume(contexts.app);
        foreach (var key in RequiredKeys) Data[key] = data[key];
        Execute(contexts);
    }

    private protected abstract IReadOnlyDictionary<string, string>? Peek(AppContext app);

    private protected abstract void Consume(AppContext app);
}
