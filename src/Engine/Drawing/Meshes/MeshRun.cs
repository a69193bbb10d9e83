namespace Quillo.Engine.Drawing.Meshes;

/// <summary>Neighbouring quads of a mesh that share a texture.</summary>
public readonly record struct MeshRun(TexturePage Page, int First, int Count);
