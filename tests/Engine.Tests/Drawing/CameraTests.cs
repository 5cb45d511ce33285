/*
 * Checks that the camera's ways between world, viewport and screen undo one another and agree with
 * the matrices that draw the picture. Each test gets a camera of its own, turned on more than one
 * axis so that a mixed-up axis or sign shows. Results are compared through Near, since the
 * conversions round.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Engine.Tests.Drawing;

public sealed class CameraTests : IDisposable
{
    readonly Camera camera = new SceneObject("Camera").Add<Camera>();

    public void Dispose() => World.Clear();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Points_of_screen_and_world_belong_together(bool isOrthographic)
    {
        camera.IsOrthographic = isOrthographic;
        camera.Transform.Position = new(1, 2, -10);
        camera.Transform.Rotation = Rotations.Euler(20, -35, 10);

        var ahead = camera.WorldToScreenPoint(camera.Transform.Position + camera.Transform.Forward * 5);
        // A point straight ahead falls on the middle of the screen, and Z is its distance along
        // the view, here 5, not a depth between 0 and 1.
        Assert.Equal(new Vector3(Screen.Width / 2f, Screen.Height / 2f, 5), ahead, Near);
        var right = camera.WorldToScreenPoint(camera.Transform.Position + camera.Transform.Forward * 5 + camera.Transform.Right + camera.Transform.Up);
        // Y of the screen grows upwards: a step up in the world raises it.
        Assert.True(right.X > ahead.X && right.Y > ahead.Y);

        var point = new Vector3(100, 1500, 7);
        var world = camera.ScreenToWorldPoint(point);
        Assert.Equal(point, camera.WorldToScreenPoint(world), Near);
        var ray = camera.ScreenPointToRay(new(point.X, point.Y));
        // The nearest place on the ray to the point must be the point itself, which shows that the
        // ray runs through it.
        var along = Vector3.Dot(world - ray.Origin, ray.Direction);
        Assert.Equal(world, ray.At(along), Near);
    }

    [Fact]
    public void The_drawn_picture_agrees_with_screen_points()
    {
        camera.Transform.Position = new(3, 1, -8);
        camera.Transform.Rotation = Rotations.Euler(10, 15, 0);
        var world = new Vector3(1, 2, 3);
        var clip = Vector4.Transform(new Vector4(world, 1), camera.View * camera.Projection);
        var shares = camera.WorldToViewportPoint(world);
        // Clip space runs from -1 to 1 after dividing by W, the viewport from 0 to 1: a clip share
        // of 0 becomes 0.5. W is the distance along the view in a perspective picture.
        Assert.Equal(new Vector3(shares.X, shares.Y, shares.Z), new Vector3(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, clip.W), Near);
    }

    static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.01f;
}
