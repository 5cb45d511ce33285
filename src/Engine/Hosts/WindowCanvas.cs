using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>A texture that is drawn into instead of the window.</summary>
sealed unsafe class WindowCanvas : IDisposable
{
    readonly uint frame, depth;
    readonly int width, height;

    public WindowCanvas(int width, int height)
    {
        (this.width, this.height) = (width, height);
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        depth = Rlgl.LoadTextureDepth(width, height, true);
        frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    public uint Texture { get; private set; }

    public Vector2Int Size => new(width, height);

    /// <summary>Sends what is drawn here, over nothing.</summary>
    public void Open()
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Back to the window.</summary>
    public static void Leave()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Back to the window. The texture can then be shown smaller without a loss.</summary>
    public void Close()
    {
        Leave();
        int levels;
        Rlgl.GenTextureMipmaps(Texture, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
        WindowTexture.Smooth(Texture);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }

    /// <summary>Lets go of all but the texture, which is the caller's from then on.</summary>
    public WindowTexture Release()
    {
        var texture = new WindowTexture(Texture);
        Texture = 0;
        Dispose();
        return texture;
    }

    public void Dispose()
    {
        // The depth goes with its frame.
        Rlgl.UnloadFramebuffer(frame);
        if (Texture != 0) Rlgl.UnloadTexture(Texture);
    }
}
