using System.Diagnostics.CodeAnalysis;

namespace Dravik.Util.Repositories;

public interface IClearableCache
{
    void ClearCache();
}

/// <summary>Asks a function once. One that fails is asked again; one that reads its own cache gets the empty value.</summary>
public sealed class CachedResult<TResult>(Func<TResult> getResult) : IClearableCache
{
    bool isAsked;
    TResult result = default!;

    public TResult Get()
    {
        if (isAsked) return result;
        (isAsked, result) = (true, default!);
        try
        {
            return result = getResult();
        }
        catch
        {
            isAsked = false;
            throw;
        }
    }

    public void ClearCache() => isAsked = false;
}

public delegate bool GetResultDelegate<T>([MaybeNullWhen(false)] out T result);

/// <summary>Searches once, and also remembers that nothing was found.</summary>
public sealed class TryGetCachedResult<TResult>(GetResultDelegate<TResult> getResult)
{
    readonly CachedResult<(bool Found, TResult? Result)> cache = new(() => (getResult(out var result), result));

    public bool Get([MaybeNullWhen(false)] out TResult result)
    {
        (var found, result) = cache.Get();
        return found;
    }
}
