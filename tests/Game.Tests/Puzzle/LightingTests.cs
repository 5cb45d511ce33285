/*
 * Detaches the directional light from its parent, runs the system that turns it once by hand, and
 * compares its direction with the camera's.
 */
using System.Numerics;
using Dravik.Puzzle;
using Dravik.Puzzle.Lighting;
using Xunit;

namespace Dravik.Tests.Puzzle;

public sealed class LightingTests
{
    [Fact]
    public void A_free_light_keeps_its_angle_to_the_camera()
    {
        using var game = GameHost.Start(new() { Level = 4, Config = { ["Dravik.lightDirection"] = new[] { 0, 90, 0 } } }).Play();
        var light = GameHost.Contexts.game.directionalLightEntity!.view.Value.sceneObject.Transform;
        light.SetParent(null);
        new RotateLightWithCameraSystem(GameHost.Contexts).Execute();
        // The configured 90 degrees about Y carry the Z axis onto X, so the light's forward has to
        // match the camera's right.
        var right = Vector3.Transform(Vector3.UnitX, DravikUtil.GetCameraTransform(GameHost.Contexts)!.Rotation);
        Assert.InRange(Vector3.Distance(right, Vector3.Transform(Vector3.UnitZ, light.Rotation)), 0, 1e-4);
    }
}
