using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>Gathers quads that share a texture, and hands them to the graphics card in one go.</summary>
sealed class QuadBatch(GraphicsDevice device)
{
    const int Capacity = 2048;

    static readonly short[] Indices =
        [.. Enumerable.Range(0, Capacity).SelectMany(quad => new[] { 0, 1, 2, 0, 2, 3 }.Select(corner => (short)(quad * 4 + corner)))];

    readonly VertexPositionColorTexture[] vertices = new VertexPositionColorTexture[Capacity * 4];
    readonly RasterizerState clipping = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    // Leaning towards the larger mip-map keeps ink lines sharp.
    readonly SamplerState sampling = new()
    {
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -0.6f,
        MaxMipLevel = PagePixels.Levels - 1,
    };

    // Fog that starts where it ends is total: it gives a picture's shape one flat colour, without a shader of our own.
    readonly BasicEffect effect = new(device) { TextureEnabled = true, VertexColorEnabled = true, FogStart = 0, FogEnd = 0 };

    (Texture2D? Texture, Color? Flat) state;
    int count;
    bool isOnBlack;

    public void Begin()
    {
        (device.BlendState, device.DepthStencilState, device.RasterizerState) = (BlendState.AlphaBlend, DepthStencilState.None, clipping);
        effect.Projection = Xna.Matrix.CreateOrthographicOffCenter(device.Viewport.Bounds, 0, 1);
    }

    /// <summary>Places are pixels of the target.</summary>
    public void Add(Texture2D texture, ReadOnlySpan<Corner> corners, Color color, Blend blend)
    {
        var wanted = (texture, blend == Blend.Flat ? color with { A = 1 } : (Color?)null);
        if (state != wanted || count == Capacity)
            Flush();
        state = wanted;

        // With colours multiplied by their opacity, light is a colour that covers nothing.
        var tint = new Xna.Color(color.R * color.A, color.G * color.A, color.B * color.A, blend == Blend.Light ? 0 : color.A);
        var pixel = new Vector2(1f / texture.Width, 1f / texture.Height);
        for (var i = 0; i < 4; i++)
            vertices[count * 4 + i] = new(new(corners[i].Place, 0), tint, corners[i].Pixel * pixel);
        count++;

        if (isOnBlack)
        {
            device.BlendState = BlendState.Opaque;
            Flush();
            (device.BlendState, isOnBlack) = (BlendState.AlphaBlend, false);
        }
    }

    /// <summary>The next quad lies on plain black. It needs no blending, which a software renderer feels when it is a backdrop.</summary>
    public void BeginOnBlack()
    {
        Flush();
        isOnBlack = true;
    }

    public void Flush()
    {
        if (count == 0)
            return;
        (effect.Texture, effect.FogEnabled) = (state.Texture, state.Flat != null);
        if (state.Flat is { } flat)
            effect.FogColor = new(flat.R, flat.G, flat.B);
        effect.CurrentTechnique.Passes[0].Apply();
        device.SamplerStates[0] = state.Texture!.LevelCount > 1 ? sampling : SamplerState.LinearClamp;
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, vertices, 0, count * 4, Indices, 0, count * 2);
        count = 0;
    }
}
