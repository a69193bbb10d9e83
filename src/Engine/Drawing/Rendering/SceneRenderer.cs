using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Content;
using Vector2 = System.Numerics.Vector2;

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

    /// <summary>In a small picture, the same bias would let thin lines flicker.</summary>
    private readonly SamplerState _softSampler = new()
    {
        Filter = TextureFilter.Linear,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MaxMipLevel = AtlasPage.LevelCount - 1,
    };

    private readonly GraphicsDevice _device;
    private readonly SoftPictures _soft;
    private readonly SpriteEffect _effect;
    private readonly IndexBuffer _indices;
    private DynamicVertexBuffer? _vertices;
    private long _version = -1;

    public SceneRenderer(GraphicsDevice device)
    {
        _device = device;
        _effect = new SpriteEffect(device);
        _soft = new SoftPictures(device);
        _indices = new IndexBuffer(device, IndexElementSize.SixteenBits, QuadsPerCall * 6, BufferUsage.WriteOnly);
        _indices.SetData(MakeIndices());
    }

    /// <summary>How often the last picture changed textures.</summary>
    public int BatchCount { get; private set; }

    /// <summary>
    /// Takes the soft pictures of what lies below windows. It leaves the screen wiped, so that it comes before all that is
    /// drawn there.
    /// </summary>
    public void Prepare(DrawList list)
    {
        Update(list);
        SendNew(list);
        var first = 0;
        var count = 0;
        for (var i = 0; i < list.Batches.Count; i++)
        {
            if (list.Batches[i].Page is not SoftPage page || !IsSeen(list, list.Batches[i]))
                continue;
            _soft.Begin(list.Screen.Size);
            Draw(list, first, i, new Vector2(_device.Viewport.Width, _device.Viewport.Height) / list.Screen.Size, _softSampler);
            page.Picture = _soft.End(count++);
            if (HidesAllBelow(list, i))
                first = i;
        }

        if (count > 0)
            _device.SetRenderTarget(null);
    }

    public void Draw(DrawList list)
    {
        Update(list);
        BatchCount = list.Batches.Count;
        var first = BatchCount - 1;
        while (first > 0 && !HidesAllBelow(list, first))
            first--;
        Draw(list, Math.Max(0, first), BatchCount, Vector2.One, _sampler);
    }

    public void Dispose()
    {
        _vertices?.Dispose();
        _indices.Dispose();
        _effect.Dispose();
        _sampler.Dispose();
        _softSampler.Dispose();
        _soft.Dispose();
    }

    /// <summary>The card would have to finish what it draws before it could take a picture that belongs to it.</summary>
    private void SendNew(DrawList list)
    {
        for (var i = 0; i < list.Batches.Count; i++)
        {
            var batch = list.Batches[i];
            if (batch.Page is not SoftPage && (batch.Page.IsSent || IsSeen(list, batch)))
                batch.Page.Texture(_device);
        }
    }

    /// <summary>A soft picture that has faded in covers the whole screen.</summary>
    private static bool HidesAllBelow(DrawList list, int batch) =>
        list.Batches[batch] is { Page: SoftPage, Count: > 0, First: var first } && list.Vertices[first * 4].Color.A == byte.MaxValue;

    private void Update(DrawList list)
    {
        list.Prepare();
        if (list.QuadCount > 0)
            Upload(list);
    }

    /// <param name="list">The scene.</param>
    /// <param name="first">The batch that is drawn first.</param>
    /// <param name="end">The one after the last.</param>
    /// <param name="part">How large the picture is, as a part of the screen.</param>
    /// <param name="sampler">How pictures are shrunk.</param>
    private void Draw(DrawList list, int first, int end, Vector2 part, SamplerState sampler)
    {
        if (first >= end)
            return;
        _device.BlendState = BlendState.AlphaBlend;
        _device.DepthStencilState = DepthStencilState.None;
        _device.RasterizerState = RasterizerState.CullNone;
        _device.SamplerStates[0] = sampler;
        _device.SetVertexBuffer(_vertices);
        _device.Indices = _indices;
        for (var i = first; i < end; i++)
        {
            if (IsSeen(list, list.Batches[i]))
                Draw(list.Batches[i], part);
        }
    }

    /// <summary>A window that waits for its pictures is there already, and transparent: it costs nothing yet.</summary>
    private static bool IsSeen(DrawList list, DrawBatch batch)
    {
        foreach (ref readonly var vertex in list.Vertices.AsSpan(batch.First * 4, batch.Count * 4))
        {
            if (vertex.Color.PackedValue != 0)
                return true;
        }

        return false;
    }

    private void Draw(DrawBatch batch, Vector2 part)
    {
        // The effect itself turns pixels, counted downwards, into the card's own units.
        var scale = batch.Camera.PixelsPerUnit * part;
        var corner = batch.Camera.View;
        _effect.TransformMatrix = Matrix.CreateScale(scale.X, -scale.Y, 1)
            * Matrix.CreateTranslation(-corner.Min.X * scale.X, corner.Max.Y * scale.Y, 0);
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
