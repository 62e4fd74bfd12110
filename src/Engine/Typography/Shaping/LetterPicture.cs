using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>An inline picture.</summary>
readonly record struct LetterPicture(Picture Picture, SKRect Place);
