/*
 * Names three ways of saving; LocalOnly is zero, hence the default.
 */
namespace Kestrane.Game.Foundation.Saves;

public enum SaveMode
{
    LocalOnly,
    Hybrid,
    ReadOnly,
}
