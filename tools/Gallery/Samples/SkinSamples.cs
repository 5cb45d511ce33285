using Dravik.Meta.Skins.Selector;
using Dravik.Ui.Texts;

namespace Dravik.Tools.Gallery;

static class SkinSamples
{
    static Sample Skins0 => Page(0, 1);
    static Sample Skins1 => Page(0, 0.8f);
    static Sample Skins2 => Page(0, 0.6f);
    static Sample Skins3 => Page(0, 0.4f);
    static Sample Skins4 => Page(0, 0.2f);
    static Sample Skins5 => Page(0, 0);
    static Sample SkinsTrails => Page(1, 1);
    static Sample SkinsTaps => Page(2, 0.5f);
    static Sample SkinsWins => Page(3, 0);

    static Sample SkinsWon => Skins0 with { Then = visit => visit.Game.GetEntityWithSkinId("Puffy")!.isSkinUnlocked = true, Seconds = 0.9f };

    static Sample SkinsSocial => Skins1 with
    {
        Before = visit =>
        {
            var texts = visit.Contexts.app.localization.value;
            var table = string.Join('\n', texts.Keys.Where(key => !texts[key].Contains('\n')).Select(key => $"{key}={texts[key]}"));
            visit.Contexts.app.ReplaceLocalization(new Localization(table, "Links.Instagram=https://example.org"));
        },
    };

    /// <param name="height">1 is the top of the list.</param>
    static Sample Page(int page, float height) => new("Custom SkinScreen")
    {
        With = ["Jigsaws"],
        Then = visit =>
        {
            visit.Find<SkinScreenView>().SetPage(page, initial: true);
            visit.Frames(2);
            visit.Find<SkinPageView>().List.NormalizedPosition = new(0, height);
        },
        Seconds = 1,
    };
}
