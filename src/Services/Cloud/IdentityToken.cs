using System.Security.Authentication;
using System.Security.Cryptography;
using System.Text;

namespace Kestrane.Services.Cloud;

/// <summary>A platform's proof of the player's identity, bound to the request that sent this nonce.</summary>
public sealed record IdentityToken(string Name, string Nonce)
{
    /// <summary>The nonce that is sent to the platform; the raw one stays with the game.</summary>
    public static string HashOf(string rawNonce) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(rawNonce)));

    /// <exception cref="AuthenticationException">The token was given for another request.</exception>
    public Credential ToCredential(string providerId, string rawNonce) =>
        HashOf(rawNonce) == Nonce ? new(providerId, Name) : throw new AuthenticationException("The nonce does not match.");
}
