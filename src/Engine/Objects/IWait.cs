namespace Kestrane.Engine.Objects;

/// <summary>Something that a routine can wait for; polled once per frame.</summary>
public interface IWait
{
    /// <summary>True when the wait has ended.</summary>
    bool IsOver { get; }
}
