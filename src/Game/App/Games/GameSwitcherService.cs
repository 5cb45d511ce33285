namespace Dravik.App.Games;

/// <summary>Tells the game that is switched to how to start.</summary>
public interface IGameSwitcherParameter;

/// <summary>Starts games. What was passed along can be read until the game's first run is over.</summary>
public sealed class GameSwitcherService(Contexts contexts)
{
    static readonly PerRun<GameSwitcherService> instance = new();

    IGameSwitcherParameter[] parameters = [];

    public static GameSwitcherService Instance { get => instance.Value; set => instance.Value = value; }

    public void SwitchGame(string gameName, params IGameSwitcherParameter[] parameters)
    {
        this.parameters = parameters;
        contexts.app.ReplaceRequestGameSwitch(gameName);
    }

    public T? GetParameter<T>() where T : class, IGameSwitcherParameter => parameters.OfType<T>().FirstOrDefault();

    public T[] GetParameters<T>() where T : class, IGameSwitcherParameter => [.. parameters.OfType<T>()];

    public void ClearParameters() => parameters = [];
}
