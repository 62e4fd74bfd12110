namespace Kestrane.Game.Core.Player.Providers;

/// <summary>Marks the provider that holds the slot until another one comes.</summary>
public interface IDefaultAudioSettingsProvider : IAudioSettingsProvider;
