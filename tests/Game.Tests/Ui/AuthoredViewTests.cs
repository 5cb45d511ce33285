/*
 * Builds each authored view once in a running game and checks its parts by reflection. What is
 * missing goes into a list, so that one run names the faults of all views.
 */
using System.Reflection;
using Dravik.Engine.Scene;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Xunit;

namespace Dravik.Tests.Ui;

public class AuthoredViewTests
{
    /// <summary>A field that may stay empty is marked with a question mark.</summary>
    [Fact]
    public void Every_view_has_all_its_parts_and_texts()
    {
        using var game = new GameHost();
        // The keys are read only once a game is active, since the localization comes from its
        // context.
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        var texts = GameHost.Contexts.app.localization.value.Keys.ToHashSet();
        var nullability = new NullabilityInfoContext();
        var faults = new List<string>();
        foreach (var asset in Assets.All)
        {
            var made = asset.Author();
            foreach (var part in made.GetAllInChildren<Component>(includeInactive: true))
            {
                // Only a reference field without a question mark counts as a fault: the
                // nullability context reads that mark from the metadata.
                foreach (var field in part.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
                    if (!field.FieldType.IsValueType && field.GetValue(part) == null && nullability.Create(field).ReadState == NullabilityState.NotNull)
                        faults.Add($"{asset.Name}: {part.GetType().Name}.{field.Name} of \"{part.SceneObject.Name}\" is not set");
                if (part is UiLabel { IsLocalizable: true } label && !texts.Contains(label.LocalizeTextKey))
                    faults.Add($"{asset.Name}: there is no text \"{label.LocalizeTextKey}\"");
            }
            // Removed at once, so that no view is still there when the next one is made.
            made.DestroyNow();
        }
        Assert.Empty(faults);
        Assert.Empty(game.Errors);
    }
}
