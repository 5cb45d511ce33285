/*
 * Fills the news popup from the config when it is linked: an entry for each piece of main news,
 * and one for each listed skin that the game knows. A section without entries is hidden.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Skins;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.News;

public sealed class NewContentPopup : ModalUiPopup, IModalDelegate
{
    public UiButtonBase ContinueButton;
    public SceneObject MainSection;
    public SceneObject SkinSection;
    public ScrollView MainList;
    public ScrollView SkinList;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Without a config both lists are empty, so the popup still opens, with both sections
        // hidden.
        var news = contexts.config.dravik.NewContentPopupConfig ?? new([], []);
        // An id without a skin gives null, which OfType drops. The query is lazy and runs again
        // for Any below.
        var skins = news.Skins.Select(id => contexts.game.GetEntityWithSkinId(id)?.skinData.Value).OfType<SkinData>();
        // Main news is shown as written, while a skin's name is a key to be localized.
        foreach (var (text, sprite) in news.MainContent) Add("NewContentPopupMainItem", MainList, sprite).Label.Text = text;
        foreach (var skin in skins) Add("NewContentPopupSkinItem", SkinList, skin.Icon).Label.LocalizeTextKey = skin.LocalizedName;
        MainSection.SetActive(news.MainContent.Length > 0);
        SkinSection.SetActive(skins.Any());
    }

    public void AddListeners() => ContinueButton.AddClickListener(Close);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Close);

    /// <summary>
    /// Puts the entry into the list's content and leaves the label to the caller.
    /// </summary>
    static NewContentPopupItem Add(string asset, ScrollView list, Picture picture)
    {
        var item = Assets.Instantiate<NewContentPopupItem>(asset, list.Content);
        item.Icon.Sprite = picture;
        return item;
    }

    void Close(UiButtonBase button) => LinkedEntity.Close();
}

public sealed class NewContentPopupItem : Component
{
    public UiImage Icon;
    public UiLabel Label;
}
