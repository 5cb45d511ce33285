/*
 * Checks what a created hook can see when a blueprint is instantiated, and which names find a
 * shipped file. Widget and SizeWitness note in OnCreated what is there at that moment, and the
 * tests read the notes after Instantiate. The content test works in a temporary folder that it
 * deletes again.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Xunit;

namespace Dravik.Engine.Tests.Assets;

public sealed class AssetTests : IDisposable
{
    /// <summary>
    /// xUnit calls this after each test, so that objects left in the one shared scene do not reach
    /// the next.
    /// </summary>
    public void Dispose() => World.Clear();

    sealed class Widget : Component
    {
        public string Title = "";
        public string SeenAtCreation = "";
        /// <summary>
        /// Title is set only after Add has returned, so a hook that ran within Add would note an
        /// empty title.
        /// </summary>
        protected override void OnCreated() => SeenAtCreation = $"{Title} under {Transform.Parent?.SceneObject.Name}";
    }

    [Blueprint("Test/Widget")]
    static SceneObject AuthorWidget()
    {
        var root = new SceneObject("widget");
        root.Transform.LocalPosition = new(1, 2, 3);
        // The part gets its Widget before it has a parent or a title; its hook must still see
        // both.
        var part = new SceneObject("part").Add<Widget>();
        part.Transform.SetParent(root.Transform);
        part.Title = "final";
        root.Add<Widget>().Title = "final";
        return root;
    }

    [Fact]
    public void Created_hooks_see_the_finished_tree()
    {
        Blueprints.Register(typeof(AssetTests).Assembly);
        // Registering the same assembly a second time must do no harm.
        Blueprints.Register(typeof(AssetTests).Assembly);
        var parent = new SceneObject("parent").Transform;
        parent.Position = new(9, 9, 9);
        var widget = Blueprints.Find("Test/Widget")!.Instantiate<Widget>(parent);
        Assert.Equal("final under parent", widget.SeenAtCreation);
        Assert.Equal("final under widget", widget.Transform.Children[0].SceneObject.Get<Widget>()!.SeenAtCreation);
        // The place stays as authored, relative to the new parent. Keeping the place in the world
        // instead would give (-8, -7, -6) under a parent at (9, 9, 9).
        Assert.Equal(new(1, 2, 3), widget.Transform.LocalPosition);
        // Names of blueprints are matched with their case.
        Assert.Null(Blueprints.Find("test/widget"));
    }

    sealed class SizeWitness : Component
    {
        public Vector2 SeenAtCreation;
        protected override void OnCreated() => SeenAtCreation = Rect.Size;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Created_hooks_see_laid_out_sizes(bool active)
    {
        var blueprint = new Blueprint("column", () =>
        {
            var column = new SceneObject("column", ui: true);
            (column.Rect.AnchorMin, column.Rect.AnchorMax, column.Rect.SizeDelta) = (default, Vector2.One, default);
            column.Add<VerticalLayout>().ExpandsWidth = true;
            new SceneObject("row", column.Transform).Add<SizeWitness>().SceneObject.Add<LayoutElement>().PreferredHeight = 30;
            return column;
        });
        var screen = new SceneObject("screen", ui: true).Rect;
        screen.SizeDelta = new(400, 800);
        var made = blueprint.Instantiate(screen, active);
        Assert.Equal(active, made.ActiveInHierarchy);
        // Wakes the tree made inactive, so that one check of the noted size serves both cases.
        made.SetActive(true);
        Assert.Equal(new(400, 30), made.GetInChildren<SizeWitness>()!.SeenAtCreation);
    }

    [Fact]
    public void Shipped_files_are_found_by_their_exact_names_only()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Directory.CreateDirectory(Path.Combine(folder.FullName, "content", "levels", "hard"));
            // Lies beside the content folder, where "../secret" would lead if names were taken as
            // plain paths.
            File.WriteAllText(Path.Combine(folder.FullName, "secret.txt"), "outside");
            File.WriteAllText(Path.Combine(folder.FullName, "content", "levels", "Duck.json"), "{}");
            // WriteAllText writes UTF-8 without a mark at the front, so this file is exactly the
            // bytes C3 A4.
            File.WriteAllText(Path.Combine(folder.FullName, "content", "levels", "hard", "Ant.json"), "ä");
            Content.Open(Path.Combine(folder.FullName, "content"));
            Assert.Equal("{}", Content.Text("levels/Duck"));
            Assert.Equal([0xC3, 0xA4], Content.Bytes("levels/hard/Ant")!);
            // Names come back relative to the content folder, without extension and with those of
            // subfolders, in the form that Text and Bytes take.
            Assert.Equal(["levels/Duck", "levels/hard/Ant"], Content.Names("levels"));
            // Wrong case, an extension, a way out of the folder, a detour that ends at a real
            // file, and nothing at all. A name must match exactly even where the file system
            // ignores case.
            foreach (var wrong in new[] { "levels/duck", "levels/Duck.json", "../secret", "levels/../levels/Duck", "" })
                Assert.Null(Content.Text(wrong));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
