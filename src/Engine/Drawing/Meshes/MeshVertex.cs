using Microsoft.Xna.Framework;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing.Meshes;

/// <summary>A corner: its place, its place on the texture from 0 to 1, and its plain color.</summary>
public readonly record struct MeshVertex(Vector2 Place, Vector2 Texel, Color Color);
