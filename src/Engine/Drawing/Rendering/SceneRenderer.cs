using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Content;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>Sends the draw list to the graphics card: one vertex buffer, one call a batch.</summary>
public sealed class SceneRenderer : IDisposable
{
    /// <summary>As many quads as 16-bit indices reach; longer batches are drawn in parts.</summary>
    private const int QuadsPerCall = 16384;

    /// <summary>Sprites are a little larger than most windows show them; without the bias they would blur.</summary>
    private readonly SamplerState _sampler = new()
    {
        Filter = TextureFilter.Linear,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -0.75f,
        MaxMipLevel = AtlasPage.LevelCount - 1,
    };

    private readonly GraphicsDevice _device;
    private readonly SpriteEffect _effect;
    private readonly IndexBuffer _indices;
    private DynamicVertexBuffer? _vertices;
    private long _version = -1;

    public SceneRenderer(GraphicsDevice device)
    {
        _device = device;
        _effect = new SpriteEffect(device);
        _indices = new IndexBuffer(device, IndexElementSize.SixteenBits, QuadsPerCall * 6, BufferUsage.WriteOnly);
        _indices.SetData(MakeIndices());
    }

    /// <summary>How often the last picture changed textures.</summary>
    public int BatchCount { get; private set; }

    public void Draw(DrawList list)
    {
        list.Prepare();
        BatchCount = list.Batches.Count;
        if (list.QuadCount == 0)
            return;
        Upload(list);

        _device.BlendState = BlendState.AlphaBlend;
        _device.DepthStencilState = DepthStencilState.None;
        _device.RasterizerState = RasterizerState.CullNone;
        _device.SamplerStates[0] = _sampler;
        _device.SetVertexBuffer(_vertices);
        _device.Indices = _indices;
        for (var i = 0; i < list.Batches.Count; i++)
            Draw(list.Batches[i]);
    }

    public void Dispose()
    {
        _vertices?.Dispose();
        _indices.Dispose();
        _effect.Dispose();
        _sampler.Dispose();
    }

    private void Draw(DrawBatch batch)
    {
        // The effect itself turns pixels, counted downwards, into the card's own units.
        var scale = batch.Camera.PixelsPerUnit;
        var corner = batch.Camera.View;
        _effect.TransformMatrix = Matrix.CreateScale(scale, -scale, 1)
            * Matrix.CreateTranslation(-corner.Min.X * scale, corner.Max.Y * scale, 0);
        _effect.CurrentTechnique.Passes[0].Apply();
        _device.Textures[0] = batch.Page.Texture(_device);
        for (var done = 0; done < batch.Count; done += QuadsPerCall)
        {
            var quads = Math.Min(QuadsPerCall, batch.Count - done);
            _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, (batch.First + done) * 4, 0, quads * 2);
        }
    }

    private void Upload(DrawList list)
    {
        if (_vertices is null || _vertices.VertexCount < list.Vertices.Length)
        {
            _vertices?.Dispose();
            _vertices = new DynamicVertexBuffer(_device, VertexPositionColorTexture.VertexDeclaration, list.Vertices.Length, BufferUsage.WriteOnly);
            _version = -1;
        }

        if (_version == list.Version)
            return;
        _version = list.Version;
        _vertices.SetData(list.Vertices, 0, list.QuadCount * 4, SetDataOptions.Discard);
    }

    private static ushort[] MakeIndices()
    {
        var indices = new ushort[QuadsPerCall * 6];
        for (var quad = 0; quad < QuadsPerCall; quad++)
        {
            var corner = quad * 4;
            var at = quad * 6;
            indices[at] = (ushort)corner;
            indices[at + 1] = (ushort)(corner + 1);
            indices[at + 2] = (ushort)(corner + 2);
            indices[at + 3] = (ushort)(corner + 1);
            indices[at + 4] = (ushort)(corner + 3);
            indices[at + 5] = (ushort)(corner + 2);
        }

        return indices;
    }
}
