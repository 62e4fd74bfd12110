using Kestrane.Game.Features.Story.Playback;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>Lets the heroine appear in the story's popups.</summary>
static class HeroinePictures
{
    /// <summary>Her portrait from the hair down, cut off where the part ends.</summary>
    public static void Heroine(this Node parent, string emotion, Place place, (float Width, float Height) size, float wholeHeight)
    {
        var window = parent.Part("Heroine", place, size);
        window.Add<Mask>();
        window.Icon(StoryManager.Instance.GetPortrait($"emma_v5_{emotion}"), Top(), wholeHeight);
    }
}
