using SkiaSharp;

namespace Kestrane.Game.Ui.Transitions;

/// <summary>What a scene tells the one that follows it. It stays until another change of scenes brings something else.</summary>
public static class SceneParameters
{
    /// <summary>Raised with the cover of a change of scenes that has just begun, and the scene that comes.</summary>
    public static readonly Signal<Node, string> OnTransition = new();

    static readonly PerGame<float> transitionSpeed = new(() => 1.4f);
    static readonly PerGame<SKColor> transitionColor = new(() => SKColors.Black);
    static readonly PerGame<Dictionary<string, string>> parameters = new(() => []);

    extension(Scenes)
    {
        /// <summary>How fast the cover closes and opens; each takes 1.7 seconds at first.</summary>
        public static float TransitionSpeed { get => transitionSpeed.Value; set => transitionSpeed.Value = value; }

        public static SKColor TransitionColor { get => transitionColor.Value; set => transitionColor.Value = value; }

        /// <summary>Fades to a scene, and tells it something or nothing.</summary>
        public static void Load(string sceneName, IReadOnlyDictionary<string, string>? sceneParameters = null)
        {
            if (string.IsNullOrEmpty(sceneName))
            {
                Log.Error("[StoryMode Scenes] Cannot load scene: sceneName is null or empty.");
                return;
            }
            var told = sceneParameters?.ToArray() ?? []; // It may be the map itself.
            parameters.Value.Clear();
            foreach (var (key, value) in told)
                parameters.Value[key] = value;
            OnTransition.Raise(SceneTransitionStarter.Fade(sceneName, transitionColor.Value, transitionSpeed.Value), sceneName);
        }

        /// <inheritdoc cref="Load(string, IReadOnlyDictionary{string, string})"/>
        public static void Load(string sceneName, string paramKey, string paramValue) =>
            Scenes.Load(sceneName, new Dictionary<string, string> { [paramKey] = paramValue });

        /// <summary>All that this scene was told.</summary>
        public static IReadOnlyDictionary<string, string> GetSceneParameters() => parameters.Value;

        /// <summary>One thing that this scene was told; empty when it was not.</summary>
        public static string GetParam(string paramKey) => parameters.Value.GetValueOrDefault(paramKey, "");

        public static void SetParam(string paramKey, string paramValue) => parameters.Value[paramKey] = paramValue;
    }
}
