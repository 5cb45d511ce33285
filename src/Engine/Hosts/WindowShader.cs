using System.Text;
using Dravik.Engine.Assets;
using Dravik.Engine.Logging;
using Raylib_cs;
using Color = Dravik.Engine.Maths.Color;

namespace Dravik.Engine.Hosts;

/// <summary>A program of the graphics card and the places of its numbers.</summary>
sealed unsafe class WindowShader
{
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    WindowShader(uint id) => this.id = id;

    public static IEnumerable<string> AllSurfaces => Content.Names("shaders/surfaces").Select(name => name["shaders/surfaces/".Length..]);

    public static WindowShader Load(string name) => new(Compile(Read($"{name}-place"), Read($"{name}-light")));

    /// <summary>The shader of all meshes with the piece that says what a surface is made of.</summary>
    public static WindowShader LoadSurface(string surface)
    {
        var piece = Content.Text($"shaders/surfaces/{surface}");
        if (piece == null) Log.Error($"There is no surface \"{surface}\".");
        piece ??= Read("surfaces/plain");
        var (place, light) = (Read("mesh-place"), Read("mesh-light").Replace("//SURFACE", Read("marks") + piece));
        if (piece.Contains("made.normal")) (place, light) = (Define(place), Define(light));
        var id = Compile(place, light);
        if (id != 0 && id != Rlgl.GetShaderIdDefault()) return new(id);
        Log.Error($"The shader of the surface \"{surface}\" doesn't compile.");
        return surface == "plain" ? new(id) : LoadSurface("plain");

        // The version has to stay the first line.
        static string Define(string code) => code.Insert(code.IndexOf('\n') + 1, "#define BENDS_NORMALS\n");
    }

    public void Unload() => Rlgl.UnloadShaderProgram(id);

    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, Matrix4x4 value)
    {
        // Raylib keeps its matrices the other way round.
        if (Find(name) is >= 0 and var place) Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(value));
    }

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);
    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);
    public void Set(string name, Color value) => Set(name, new Vector3(value.R, value.G, value.B));

    /// <summary>The texture slot that a picture is read from.</summary>
    public void SetSlot(string name, int slot) => Set(name, &slot, ShaderUniformDataType.Int);

    void Set(string name, void* value, ShaderUniformDataType type)
    {
        if (Find(name) is >= 0 and var place) Rlgl.SetUniform(place, value, (int)type, 1);
    }

    int Find(string name)
    {
        if (places.TryGetValue(name, out var place)) return place;
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) place = Rlgl.GetLocationUniform(id, (sbyte*)text);
        return places[name] = place;
    }

    static string Read(string name) =>
        Content.Text($"shaders/{name}") ?? throw new FileNotFoundException($"The shader \"{name}\" is missing.");

    static uint Compile(string place, string light)
    {
        // What the driver says about a fault comes as a warning.
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        uint id;
        fixed (byte* placeText = Encoding.UTF8.GetBytes(place + '\0'))
        fixed (byte* lightText = Encoding.UTF8.GetBytes(light + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)placeText, (sbyte*)lightText);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        return id;
    }
}
