using Kestrane.Engine.Drawing;

namespace Kestrane.Engine.Typography.Shaping;

/// <summary>Glyphs that share a font and a mark. Without a font it is a picture, a gap or the end of a line.</summary>
readonly record struct Run(Font? Font, Mark Mark, Picture? Picture = null);
