using Dravik.Util.Repositories;

namespace Dravik.Util.Locator;

/// <summary>Asks the locator until it has found the service, and keeps that one. Hold it in a field that isn't read-only.</summary>
public struct CachedService<TService> : IClearableCache
{
    TService service;
    bool isFound;

    public TService Value
    {
        get
        {
            if (!isFound) (service, isFound) = (ServiceLocator.Get<TService>(), true);
            return service;
        }
    }

    public void ClearCache() => this = default;
}
