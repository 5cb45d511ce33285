namespace Dravik.Util.Tooling;

/// <summary>Marks that only an editor would draw. In the game they show nothing.</summary>
public static class GizmosExtensions
{
    public static void DrawLine(Vector3 from, Vector3 to, Color color) { }
    public static void DrawQuadXY(Vector3 center, Vector2 size, Color color) { }
    public static void DrawWireDisc(Vector3 center, Vector3 normal, float radius, Color color) { }
    public static void DrawWireCube(Vector3 center, Vector3 size, Color color) { }
    public static void Label(Vector3 center, string text, Color color) { }
}
