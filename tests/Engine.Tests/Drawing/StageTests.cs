/*
 * Checks what the Stage prepares for drawing: which bodies stand in the solid and transparent
 * batches, when a batch is written anew, which emitters go on after hiding, and how bodies fill
 * the occlusion grid. Add puts boxes into the scene, and Places prepares the current Stage and
 * reads back where they would be drawn.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Engine.Tests.Drawing;

public sealed class StageTests : IDisposable
{
    readonly Mesh box = Meshes.RoundedBox(Vector3.One, 0.1f);
    readonly Material material = new();

    public void Dispose() => World.Clear();

    /// <summary>
    /// The bodies share one mesh and one material, which is what lets twenty of them fit into a
    /// single batch.
    /// </summary>
    MeshRenderer Add(float x)
    {
        var renderer = new SceneObject("Box").Add<MeshRenderer>();
        renderer.Transform.Position = new(x, 0, 0);
        (renderer.Mesh, renderer.Material) = (box, material);
        return renderer;
    }

    static float[] Places(List<MeshBatch> batches)
    {
        Stage.Current.Prepare(new());
        // Refresh carries changes over into Instances, so it comes before the reading. X.W is the
        // x of the body's position, and sorting makes the result independent of the order within
        // the batches.
        return [.. batches.SelectMany(batch => { batch.Refresh(); return batch.Instances.ToArray(); }).Select(instance => instance.X.W).Order()];
    }

    [Fact]
    public void Each_visible_body_is_drawn_once_where_it_stands_now()
    {
        var stage = Stage.Current;
        var bodies = Enumerable.Range(0, 20).Select(i => Add(i)).ToList();
        Assert.Equal(Enumerable.Range(0, 20).Select(i => (float)i), Places(stage.Solid));
        Assert.Single(stage.Solid);

        bodies[3].SceneObject.SetActive(false);
        bodies[7].SceneObject.DestroyNow();
        bodies[19].Transform.Position = new(100, 0, 0);
        bodies[5].Color = Color.White.WithAlpha(0.5f);
        // All four changes show after one preparation: 3 is hidden, 7 destroyed, 5 moved to the
        // transparent batches, and 19 stands at 100.
        Assert.Equal([0, 1, 2, 4, 6, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 100], Places(stage.Solid));
        Assert.Equal([5], Places(stage.Transparent));

        bodies[3].SceneObject.SetActive(true);
        bodies[5].Color = Color.White;
        // 3 and 5 are back, while 7 stays gone: 19 of 20.
        Assert.Equal(19, Places(stage.Solid).Length);
        Assert.Empty(Places(stage.Transparent));
    }

    [Fact]
    public void Nothing_is_written_while_nothing_changes()
    {
        var body = Add(0);
        Places(Stage.Current.Solid);
        var batch = Stage.Current.Solid[0];
        // Places has just refreshed the batch, so there is nothing left to write until a body
        // changes.
        Assert.False(batch.Refresh());
        body.Glow = 0.5f;
        Assert.True(batch.Refresh());
        Assert.Equal(0.5f, batch.Instances[0].MarkAndGlow.Y);
        Assert.False(batch.Refresh());
    }

    /// <summary>
    /// float.MaxValue stands for sparks without an end. These play again when shown, unless stopped
    /// while hidden; a burst of 9 seconds is over once it was hidden.
    /// </summary>
    [Theory]
    [InlineData(float.MaxValue, false, true)]
    [InlineData(float.MaxValue, true, false)]
    [InlineData(9, false, false)]
    public void Only_sparks_without_an_end_go_on_after_they_were_hidden(float seconds, bool areStopped, bool goOn)
    {
        var sparks = new SceneObject("Sparks").Add<ParticleEmitter>();
        sparks.Seconds = seconds;
        sparks.Play();
        sparks.SceneObject.SetActive(false);
        if (areStopped) sparks.Stop();
        sparks.SceneObject.SetActive(true);
        Assert.Equal(goOn, sparks.IsPlaying);
    }

    [Fact]
    public void Space_is_full_where_bodies_stand()
    {
        Add(0);
        Add(1);
        // Called for its effect only: it prepares and refreshes the batches before Fill reads
        // them.
        Places(Stage.Current.Solid);
        var occlusion = new Occlusion();
        occlusion.Fill(Stage.Current.Solid);

        Assert.Equal(255, At(0));
        Assert.Equal(255, At(1));
        // The boxes reach from -0.5 to 1.5, so the cell at 2 is empty.
        Assert.Equal(0, At(2));

        int At(float x)
        {
            var cell = (new Vector3(x, 0, 0) - occlusion.Corner) / occlusion.CellSize;
            // A cell takes two bytes, of which the first is read here. The layers along z lie side
            // by side within a row of Width cells, and y counts the rows.
            return occlusion.Cells[2 * ((int)cell.X + (int)cell.Z * occlusion.Count.X + (int)cell.Y * occlusion.Width)];
        }
    }
}
