/*
 * Combinable flags whose names, prefixed with On, select methods in Hooks.
 */
namespace Kestrane.Engine.Objects;

[Flags]
enum Hook
{
    None = 0,
    Start = 1,
    Update = 2,
    LateUpdate = 4,
    Resized = 8,
    Pause = 16,
    Focus = 32,
    Quit = 64,
}
