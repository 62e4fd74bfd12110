/*
 * Drives the picture of one figure from three sources that write to the same Image: a still for
 * the current emotion and direction, a looping frame animation, and a two-step walk. SetState
 * keeps idle and talk as states and hands other names to SetEmotion, which shows the still and
 * then tries PlayAnimation. WalkTo in the base class calls StartWalking, which stops a running
 * animation before the strides begin, and on arrival StopWalking, which returns to the neutral
 * still.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.Features.Story.Playback.Episodes;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>A character that shows emotions, turns its back, walks in two frames and can play frame animations.</summary>
public sealed class IsometricCharacter(Node node, string id, IsometricCharacterSpriteSet sprites, CharacterPosition position)
    : CharacterSpriteInstance(node, id, sprites.Size, position)
{
    Routine? frames;
    Routine? strides;

    public string CurrentEmotion { get; private set; } = Emotions.Neutral;

    public CharacterDirection CurrentDirection { get; private set; }

    public bool IsPlayingFrameAnim => frames is { IsOver: false };

    double FrameInterval => 1 / Motion.FrameAnimFPS;

    public override void SetState(string state)
    {
        if (state is Idle or Talk)
        {
            CurrentState = state;
            // A frame animation already moves the figure, so no bob is laid over it, though the
            // state is still recorded.
            StartBob(IsPlayingFrameAnim ? null : state);
        }
        else
        {
            // PlayAnimation ends the bob only if it finds frames, so an emotion with just a still
            // picture needs this to stop bobbing.
            StartBob(null);
            SetEmotion(state);
        }
    }

    /// <summary>Shows an emotion, moving if there is an animation of its name. Applause is nothing but that.</summary>
    public void SetEmotion(string? emotion)
    {
        frames?.Stop();
        CurrentEmotion = Emotions.NormalizeEmotion(emotion);
        // On a walk the strides change the picture, and StopWalking resets the emotion to neutral
        // on arrival.
        if (!IsWalking)
            UpdateIsometricSprite(CurrentEmotion);
        // The name is looked up as it was given, not normalized, so an animation can play that has
        // no emotion of its name.
        PlayAnimation(emotion ?? CurrentEmotion);
    }

    public void SetDirection(CharacterDirection direction)
    {
        CurrentDirection = direction;
        IsMirrored = direction is CharacterDirection.FrontLeft or CharacterDirection.BackLeft;
        UpdateIsometricSprite(CurrentEmotion);
    }

    /// <summary>Plays until another emotion is set. False when there is no animation of that name.</summary>
    public bool PlayAnimation(string name)
    {
        if (sprites.GetAnimationFrames(name) is not [_, ..] pictures)
            return false;
        frames?.Stop();
        StartBob(null);
        frames = this.Run(PlayFrameAnimation(pictures));
        return true;
    }

    protected override void StartWalking(Vector2 way)
    {
        // Only a way that rises steeper than 45 degrees turns the back: (30, 40) gives BackRight,
        // (-50, 40) FrontLeft, and a way of zero FrontRight.
        var isAway = way.Y > Math.Abs(way.X);
        SetDirection(way.X < 0
            ? isAway ? CharacterDirection.BackLeft : CharacterDirection.FrontLeft
            : isAway ? CharacterDirection.BackRight : CharacterDirection.FrontRight);
        StartBob(null);
        frames?.Stop();
        strides?.Stop();
        strides = this.Run(WalkAnimationFrames());
    }

    protected override void StopWalking()
    {
        strides?.Stop();
        UpdateIsometricSprite(CurrentEmotion = Emotions.Neutral);
    }

    /// <summary>
    /// GetSprite gives null when the side in view lacks even a neutral picture; the picture already
    /// shown then stays.
    /// </summary>
    void UpdateIsometricSprite(string emotion) =>
        Image.Picture = sprites.GetSprite(emotion, CurrentDirection) ?? Image.Picture;

    IEnumerator WalkAnimationFrames()
    {
        for (var isFirst = true; ; isFirst = !isFirst)
        {
            UpdateIsometricSprite(isFirst ? Emotions.Walk1 : Emotions.Walk2);
            yield return Wait.Seconds(Motion.WalkFrameInterval);
        }
    }

    IEnumerator PlayFrameAnimation(Picture[] pictures)
    {
        while (true)
        {
            // Step 1 shows the second picture, as the first is the one to fade away. With an
            // interval of 0.25 and a duration of 1, steps 1 to 4 run, and three pictures come as
            // 1, 2, 0, 1.
            for (var step = 1; (step - 1) * FrameInterval < Motion.FrameAnimDuration; step++)
            {
                if (Motion.FrameAnimCrossfade)
                    FadeAway(pictures[(step - 1) % pictures.Length]);
                Image.Picture = pictures[step % pictures.Length];
                yield return Wait.Seconds(FrameInterval);
            }
            var nextRound = Time.Ambient + Motion.FrameAnimLoopPause;
            yield return Wait.Until(() => Time.Ambient >= nextRound);
        }
    }

    void FadeAway(Picture frame)
    {
        // Being a child of the image's node, the overlay is mirrored with it. It destroys itself
        // after one frame interval, or each frame would leave one behind.
        var overlay = Image.Node.Part("CrossfadeOverlay", Fill());
        overlay.Add(new Image { Picture = frame, KeepsAspect = true, CatchesTouches = false })
            .FadeTo(0, FrameInterval).Ease(Ease.Linear).Then(overlay.Destroy);
    }
}
