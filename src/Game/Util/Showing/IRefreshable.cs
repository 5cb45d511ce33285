namespace Dravik.Util.Showing;

/// <summary>Something that can bring what it shows up to date.</summary>
public interface IRefreshable
{
    void Refresh();
}
