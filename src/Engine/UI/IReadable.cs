namespace Kestrane.Engine.UI;

/// <summary>An element whose text a player reads.</summary>
public interface IReadable
{
    /// <summary>The text as shown, without marks.</summary>
    string ReadableText { get; }
}
