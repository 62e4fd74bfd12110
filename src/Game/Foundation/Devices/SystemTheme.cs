/*
 * Holds the two values that ThemeDetector derives from the device's dark-theme flag.
 */
namespace Kestrane.Game.Foundation.Devices;

public enum SystemTheme
{
    LIGHT,
    DARK,
}
