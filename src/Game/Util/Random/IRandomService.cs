/*
 * Declares the draws of numbers, vectors, list elements, enum values and text that RandomService
 * answers from one seeded generator.
 */
namespace Dravik.Util.Random;

public interface IRandomService
{
    bool Bool(float chance);
    int Int();
    int Int(int maxValue);
    int Int(int minValue, int maxValue);
    int Sign();
    float Float();
    float Float(float minValue, float maxValue);
    T Element<T>(IReadOnlyList<T> elements);
    Vector2 Vector2(Vector2 min, Vector2 max);
    Vector3 Vector3(Vector3 min, Vector3 max);
    T Enum<T>() where T : struct, Enum;
    string String(int length);
}
