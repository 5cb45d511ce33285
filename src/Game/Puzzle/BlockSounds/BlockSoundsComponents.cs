/*
 * Holds the block sounds as a single config component, reached through Contexts.config.
 */
namespace Dravik.Puzzle.BlockSounds;

[Config, SingleInstance]
public sealed class DravikSfxConfigComponent : IComponent { public DravikSfxConfig value; }
