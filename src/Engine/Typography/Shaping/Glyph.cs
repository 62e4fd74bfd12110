namespace Kestrane.Engine.Typography.Shaping;

/// <summary>A glyph within a text. Lengths are fractions of the font size.</summary>
/// <param name="Id">The font's number for it.</param>
/// <param name="Run">The run that it belongs to.</param>
/// <param name="Start">The first character that it stands for.</param>
/// <param name="Advance">The advance width.</param>
/// <param name="X">How far it is moved to the right.</param>
/// <param name="Y">How far it is raised.</param>
readonly record struct Glyph(ushort Id, int Run, int Start, float Advance, float X = 0, float Y = 0);
