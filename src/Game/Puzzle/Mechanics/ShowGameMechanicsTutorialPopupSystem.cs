using Dravik.Engine.Assets;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.Mechanics;

/// <summary>Explains a new kind of block on the first level that has it. However the popup is closed, it was seen.</summary>
public sealed class ShowGameMechanicsTutorialPopupSystem(Contexts contexts) : SingleReactiveSystem<GameEntity>(contexts.game)
{
    const string SeenKey = "Dravik.GameMechanics.TutorialSeen.";

    public static bool TutorialSeen(string mechanics) => PlayerPrefs.GetBool(SeenKey + mechanics);

    public static void SetTutorialSeen(string mechanics, bool value) => PlayerPrefs.SetBool(SeenKey + mechanics, value);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelMechanicsTrackingData);

    protected override bool Filter(GameEntity entity) => entity.hasLevelMechanicsTrackingData;

    protected override void ExecuteSingle(GameEntity entity)
    {
        var mechanics = entity.levelMechanicsTrackingData.Value;
        if (FindPopup(mechanics) is not { } popup || TutorialSeen(mechanics)) return;
        contexts.game.CreateGamePopup(popup).OnDestroyEntity += _ => SetTutorialSeen(mechanics, true);
    }

    static Blueprint? FindPopup(string mechanics) => mechanics switch
    {
        "linked_blocks" => Assets.Find("GameMechanicsTutorialLinkedBlocks"),
        "locked_blocks" => Assets.Find("GameMechanicsTutorialLockedBlocks"),
        "rotate_blocks" => Assets.Find("GameMechanicsTutorialRotateBlocks"),
        _ => null,
    };
}
