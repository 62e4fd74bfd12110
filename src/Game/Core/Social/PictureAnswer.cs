namespace Kestrane.Game.Core.Social;

/// <summary>The platform's answer to where a picture is.</summary>
public sealed record PictureAnswer
{
    public Address data = new();

    public sealed record Address
    {
        public string url = "";
    }
}
