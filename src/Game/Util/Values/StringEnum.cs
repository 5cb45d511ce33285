namespace Dravik.Util.Values;

/// <summary>The base of an enumeration whose members are texts.</summary>
public abstract class StringEnum(string value)
{
    public string Value => value;

    public static implicit operator string(StringEnum member) => member.Value;

    public override string ToString() => value;
}
