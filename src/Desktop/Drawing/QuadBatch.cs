using Microsoft.Xna.Framework.Graphics;

namespace Halvex.Desktop;

/// <summary>Gathers the quads of a picture, and hands them to the graphics card.</summary>
sealed class QuadBatch(GraphicsDevice device)
{
    static readonly short[] Indices =
        [.. Enumerable.Range(0, QuadList.LongestRun).SelectMany(quad => new[] { 0, 1, 2, 0, 2, 3 }.Select(corner => (short)(quad * 4 + corner)))];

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
    readonly BasicEffect effect = new(device) { VertexColorEnabled = true, FogStart = 0, FogEnd = 0 };

    QuadList gathered = new(), drawn = new();
    bool isOnBlack;

    /// <summary>What follows is drawn only inside this area of the target.</summary>
    public Xna.Rectangle Clip { get; set; }

    /// <summary>How many pixels the picture has moved since the last one that was drawn; infinitely many if anything else is new.</summary>
    public float Way => gathered.WayFrom(drawn);

    /// <summary>The next quad lies on plain black. It needs no blending, which a software renderer feels when it is a backdrop.</summary>
    public void BeginOnBlack() => isOnBlack = true;

    /// <summary>Places are pixels of the target. The last two corners may be clearer than the colour.</summary>
    public void Add(Texture2D? texture, ReadOnlySpan<Corner> corners, Color color, Blend blend, float lastAlpha = 1)
    {
        gathered.BeginQuad(new(texture, blend == Blend.Flat ? color with { A = 1 } : null, Clip, isOnBlack));
        isOnBlack = false;

        // With colours multiplied by their opacity, light is a colour that covers nothing.
        var tint = new Xna.Color(color.R * color.A, color.G * color.A, color.B * color.A, blend == Blend.Light ? 0 : color.A);
        var pixel = texture == null ? Vector2.Zero : new(1f / texture.Width, 1f / texture.Height);
        for (var i = 0; i < 4; i++)
            gathered.Add(new(new(corners[i].Place, 0), i < 2 ? tint : tint * lastAlpha, corners[i].Pixel * pixel));
    }

    public void Draw()
    {
        (device.DepthStencilState, device.RasterizerState) = (DepthStencilState.None, clipping);
        effect.Projection = Xna.Matrix.CreateOrthographicOffCenter(device.Viewport.Bounds, 0, 1);
        var start = 0;
        foreach (var (style, quads) in gathered.Runs)
        {
            Apply(style);
            device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, gathered.Corners, start, quads * 4, Indices, 0, quads * 2);
            start += quads * 4;
        }
        (gathered, drawn) = (drawn, gathered);
        Drop();
    }

    /// <summary>Leaves what was gathered undrawn.</summary>
    public void Drop() => gathered.Clear();

    void Apply(QuadStyle style)
    {
        device.ScissorRectangle = style.Clip;
        device.BlendState = style.IsOnBlack ? BlendState.Opaque : BlendState.AlphaBlend;
        (effect.Texture, effect.TextureEnabled, effect.FogEnabled) = (style.Texture, style.Texture != null, style.Flat != null);
        if (style.Flat is { } flat)
            effect.FogColor = new(flat.R, flat.G, flat.B);
        effect.CurrentTechnique.Passes[0].Apply();
        device.SamplerStates[0] = style.Texture is { LevelCount: > 1 } ? sampling : SamplerState.LinearClamp;
    }
}
