/*
 * Builds a graph of the places where strings can be in an assembly, by reading the IL of its
 * methods, and answers which strings can reach a method. The constructor runs Read over each
 * method body, which imitates the evaluation stack and links every receiving Place to those that
 * feed it. Of keeps one shared Place for each field, argument and result, so methods can be read
 * in any order. Add supplies values from outside the code and has to come before the question.
 * Reaching then walks the links backwards through Collect, where joined parts are multiplied out.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Dravik.Tests.Ui;

/// <summary>
/// Follows the string literals of compiled code through arguments, variables, fields, arrays, results and "+". It knows
/// nothing of order or conditions, and loses what is made in any other way.
/// </summary>
sealed class StringFlow
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
    /// <summary>
    /// The slot of a method's return value. It is negative so that it can't meet the number of an
    /// argument.
    /// </summary>
    const int Result = -1;

    /// <summary>
    /// Keyed by the opcode's value as a short. Two-byte opcodes begin with 0xFE and are negative
    /// here: 0xFE01 is -511.
    /// </summary>
    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>
    /// Metadata tokens are unique only within their module, so the module belongs to the key.
    /// Fields use slot 0, methods the argument's number or Result.
    /// </summary>
    readonly Dictionary<(Module, int Member, int Slot), Place> places = [];
    readonly Assembly assembly;

    /// <summary>Somewhere that a string can be: whatever its sources hold, or its parts joined.</summary>
    sealed class Place
    {
        /// <summary>
        /// Links point from the receiver back to the origin. Places are compared by reference, so
        /// two with the same content remain two.
        /// </summary>
        public HashSet<Place> Sources { get; } = [];
        public HashSet<string> Values { get; } = [];
        public Place[] Parts { get; init; } = [];
    }

    /// <param name="unread">Strings arrive at these methods, and go no further.</param>
    public StringFlow(Assembly assembly, params MethodBase[] unread)
    {
        this.assembly = assembly;
        // DeclaredOnly keeps inherited methods from being read again with each derived type.
        // Constructors count as methods here, and abstract methods have no body and are skipped.
        foreach (var method in assembly.GetTypes().SelectMany(type => type.GetMembers(Own).OfType<MethodBase>()).Except(unread))
            if (method.GetMethodBody()?.GetILAsByteArray() is { } body) Read(method, body);
    }

    /// <summary>A value that doesn't stand in the code.</summary>
    public void Add(FieldInfo field, string value) => Of(field).Values.Add(value);

    /// <summary>All that can arrive as the first argument.</summary>
    public HashSet<string> Reaching(MethodBase method) => Collect(Of(method, method.IsStatic ? 0 : 1), []);

    /// <summary>
    /// Walks back from the goal over all sources; seen ends it where places feed each other. The
    /// set joining holds the joins being worked out further up, so that a loop with s = s + "b"
    /// ends: starting from "a" it yields "a" and "ab", and no longer repetitions.
    /// </summary>
    static HashSet<string> Collect(Place goal, HashSet<Place> joining)
    {
        var (found, seen, open) = (new HashSet<string>(), new HashSet<Place> { goal }, new Stack<Place>([goal]));
        while (open.TryPop(out var place))
        {
            found.UnionWith(place.Values);
            foreach (var source in place.Sources.Where(seen.Add)) open.Push(source);
            if (place.Parts.Length == 0 || joining.Contains(place)) continue;
            // Every head is paired with every tail: {a, b} and {1, 2} give a1, a2, b1 and b2. If
            // one part has no known string, the product is empty and the whole join yields
            // nothing.
            found.UnionWith(place.Parts.Select(IEnumerable<string> (part) => Collect(part, [.. joining, place]))
                .Aggregate((heads, tails) => heads.SelectMany(head => tails.Select(tail => head + tail))));
        }
        return found;
    }

    /// <summary>An overriding method shares its arguments and its result with the one that it overrides.</summary>
    Place Of(MemberInfo member, int slot = 0)
    {
        member = (member as MethodInfo)?.GetBaseDefinition() ?? member;
        var key = (member.Module, member.MetadataToken, slot);
        // A place is made when first asked for, whether by the code that fills it or by the code
        // that reads it.
        return places.TryGetValue(key, out var place) ? place : places[key] = new();
    }

    /// <summary>
    /// Goes over the body once, in the order of the bytes, and never follows a jump. Values still
    /// get around loops, because variables and fields are places whose sources may be added at any
    /// time.
    /// </summary>
    void Read(MethodBase method, byte[] body)
    {
        // The second holds, for each jump target ahead, the stack as it was at the jump.
        var (stack, jumps) = (new List<Place>(), new Dictionary<int, List<Place>>());
        var locals = method.GetMethodBody()!.LocalVariables.Select(_ => new Place()).ToArray();
        for (var at = 0; at < body.Length;)
        {
            // With flag ? "a" : "b", one branch jumps here with its string while the other falls
            // through with its own. Merging makes one place fed by both.
            if (jumps.Remove(at, out var arriving)) stack = Merge(stack, arriving);
            var code = codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            var operand = ReadOperand(code, body, ref at);
            // The name loses its suffix, so "ldarg.0" and "ldarg.s" meet in one case. The slot is
            // the last digit of the name if there is no operand, 0 for "ldarg.0", and otherwise
            // the operand. Instructions without a slot get a meaningless number that no case uses.
            var (name, slot) = (code.Name!.Split('.')[0], code.OperandType == OperandType.InlineNone ? code.Name[^1] - '0' : operand);
            switch (name)
            {
                case "ldstr": stack.Add(new() { Values = { method.Module.ResolveString(operand) } }); break;
                // An address is treated as the value itself, so what is passed by reference keeps
                // its place.
                case "ldarg" or "ldarga": stack.Add(Of(method, slot)); break;
                case "ldloc" or "ldloca": stack.Add(locals[slot]); break;
                case "starg": Of(method, slot).Sources.Add(Pop()); break;
                case "stloc": locals[slot].Sources.Add(Pop()); break;
                case "ldfld" or "ldflda" or "ldsfld": Replace(name == "ldsfld" ? 0 : 1, Field(operand)); break;
                case "stfld" or "stsfld": Field(operand).Sources.Add(Take(name == "stfld" ? 2 : 1)[^1]); break;
                // An array is a single place for all its items: the index is dropped, and reading
                // any item gives whatever was stored under any index.
                case "ldelem": stack.Add(Take(2)[0]); break;
                case "stelem" when Take(3) is [var array, _, var item]: array.Sources.Add(item); break;
                case "dup" when Pop() is var top: stack.AddRange([top, top]); break;
                // A function pointer stands for the result of its method. Together with the
                // delegate case in Call, this carries a lambda's result to where the delegate is
                // invoked.
                case "ldftn": stack.Add(Of(Resolve(operand), Result)); break;
                case "call" or "callvirt" or "newobj": Call((MethodBase)Resolve(operand), name == "newobj"); break;
                // A void method returns with an empty stack. Pop then supplies an empty place,
                // which adds no strings.
                case "ret": Of(method, Result).Sources.Add(Pop()); break;
                default:
                    // Other instructions take and give the right number of entries, but their
                    // result is a new, unknown place. For newarr this is the array's own place,
                    // which stelem then fills.
                    Take(Count(code.StackBehaviourPop));
                    if (Count(code.StackBehaviourPush) > 0) stack.Add(new());
                    break;
            }
            // Stands after the switch because a conditional jump first takes its condition from
            // the stack. By now at is the next instruction, from which the jump's distance is
            // counted.
            if (code.OperandType is OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget)
                jumps[at + operand] = Merge(jumps.GetValueOrDefault(at + operand, []), stack);
            // The code after these is not reached from above, so it starts empty or with the stack
            // of a jump that lands there.
            if (code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw) stack = [];
        }

        Place Pop() => Take(1)[0];

        Place[] Take(int count)
        {
            // A handler begins with an exception that nobody has pushed.
            while (stack.Count < count) stack.Insert(0, new());
            // The deepest entry comes first, which is the order in which arguments were pushed.
            Place[] taken = [.. stack[^count..]];
            stack.RemoveRange(stack.Count - count, count);
            return taken;
        }

        void Replace(int count, Place result)
        {
            Take(count);
            stack.Add(result);
        }

        // Tokens within generic code can refer to type parameters, and can be resolved only with
        // the arguments of the type and the method.
        MemberInfo Resolve(int token) =>
            method.Module.ResolveMember(token, method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)!;

        // The fields of tuples and the like would mix all that they ever hold.
        Place Field(int token) => Resolve(token) is var field && field.Module.Assembly == assembly ? Of(field) : new();

        void Call(MethodBase callee, bool isNew)
        {
            var arguments = Take(callee.GetParameters().Length + (callee.IsStatic || isNew ? 0 : 1));
            // Slot 0 of an instance method is the object itself. For newobj it isn't on the stack,
            // so the arguments move up by one: the "a" in new T("a") goes to slot 1, where
            // Reaching looks.
            for (var i = 0; i < arguments.Length; i++) Of(callee, isNew ? i + 1 : i).Sources.Add(arguments[i]);
            // A constructor called on an existing object, such as a base constructor, is no
            // MethodInfo and has no type here. Like a void method it leaves nothing on the stack.
            if (!isNew && (callee as MethodInfo)?.ReturnType is var type && (type == null || type == typeof(void))) return;
            // The order of the cases counts. A new delegate takes on the place of its function
            // pointer, and invoking it gives that place back. Next come collections that hand on
            // their items, then joined strings, then results of plain methods of this assembly.
            // Anything else is unknown.
            stack.Add(
                callee.DeclaringType!.IsSubclassOf(typeof(Delegate)) ? arguments[isNew ? 1 : 0]
                : PassesItemsOn(callee) && arguments is [var items] ? items
                : callee.DeclaringType == typeof(string) && callee.Name == nameof(string.Concat) && arguments.Length > 1 ? new() { Parts = arguments }
                : callee.Module.Assembly == assembly && !isNew && !callee.IsGenericMethod && !callee.DeclaringType.IsGenericType ? Of(callee, Result)
                : new());
        }
    }

    /// <summary>A collection expression, or a step of a loop over one.</summary>
    static bool PassesItemsOn(MethodBase callee) =>
        callee.DeclaringType!.Name.StartsWith("<>z__", StringComparison.Ordinal) || callee.Name is "GetEnumerator" or "get_Current";

    /// <summary>
    /// With different depths the arriving stack wins, as after an unconditional jump, which leaves
    /// the other one empty. The copy matters: the stack saved for a jump must not change when
    /// reading goes on.
    /// </summary>
    static List<Place> Merge(List<Place> one, List<Place> other) =>
        one.Count != other.Count ? [.. other] : [.. one.Zip(other, (a, b) => a == b ? a : new() { Sources = { a, b } })];

    /// <summary>"Popi_pop1" takes two.</summary>
    static int Count(StackBehaviour behaviour) => behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : behaviour.ToString().Split('_').Length;

    /// <summary>
    /// Moves at past the operand to the next instruction. Operands that no case needs come back as
    /// 0. Short jumps are signed, since they can go back, and a switch holds its number of targets
    /// and then four bytes for each, so three targets take 16 bytes.
    /// </summary>
    static int ReadOperand(OpCode code, byte[] body, ref int at)
    {
        var start = at + code.Size;
        var (size, operand) = code.OperandType switch
        {
            OperandType.InlineNone => (0, 0),
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI => (1, (sbyte)body[start]),
            OperandType.ShortInlineVar => (1, body[start]),
            OperandType.InlineVar => (2, BitConverter.ToUInt16(body, start)),
            OperandType.InlineI8 or OperandType.InlineR => (8, 0),
            OperandType.InlineSwitch => (4 + 4 * BitConverter.ToInt32(body, start), 0),
            _ => (4, BitConverter.ToInt32(body, start)),
        };
        at = start + size;
        return operand;
    }
}
