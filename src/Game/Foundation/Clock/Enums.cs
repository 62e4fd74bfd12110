namespace Kestrane.Game.Foundation.Clock;

/// <summary>Enumerations that several services share.</summary>
public static class Enums
{
    /// <summary>The status of a request.</summary>
    public enum State
    {
        Fail = -1,
        Pending = 0,
        Success = 1,
    }
}
