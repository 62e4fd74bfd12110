namespace Kestrane.Game.Core.Online.Social;

/// <summary>The platform's response with a picture's address.</summary>
public sealed record PictureAnswer
{
    public Address data = new();

    public sealed record Address
    {
        public string url = "";
    }
}
