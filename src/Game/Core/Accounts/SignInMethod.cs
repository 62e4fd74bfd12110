namespace Kestrane.Game.Core.Accounts;

/// <summary>By what a player signs in.</summary>
public enum SignInMethod
{
    None,
    Google,
    Apple,
    GooglePlayGames,
    GameCenter,
    Anonymous,
}
