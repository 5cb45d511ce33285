/*
 * Keeps a list of pairs, which is what JSON sees, beside an ordered dictionary, which answers
 * lookups, counts and enumeration. Every change goes to both, so each key in the dictionary has a
 * pair, and the first pair of a key holds the value in force. Only the constructor lets a repeated
 * key in, and the converter reads through it and writes the list back. The converter factory
 * closes its generic inner converter over the key and value types at hand.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Dravik.Util.Serialization;

/// <summary>
/// A dictionary that is written as a list of pairs in their authored order. Of a key that stands there twice the first
/// value counts; the second is kept and written again.
/// </summary>
[JsonConverter(typeof(SerializableDictionaryConverter))]
public sealed class SerializableDictionary<TKey, TValue> : IDictionary<TKey, TValue> where TKey : notnull
{
    readonly List<KeyValuePair<TKey, TValue>> pairs = [];
    readonly OrderedDictionary<TKey, TValue> values = [];

    public SerializableDictionary() { }

    /// <summary>
    /// From (A,1), (B,2), (A,3) come three pairs but two values, A=1 and B=2: TryAdd passes over
    /// the later A.
    /// </summary>
    public SerializableDictionary(IEnumerable<KeyValuePair<TKey, TValue>> authored)
    {
        pairs.AddRange(authored);
        foreach (var (key, value) in pairs) values.TryAdd(key, value);
    }

    /// <summary>What is written.</summary>
    public IReadOnlyList<KeyValuePair<TKey, TValue>> Pairs => pairs;
    public bool HasKeyCollision => pairs.Count > values.Count;
    public ICollection<TKey> Keys => values.Keys;
    public ICollection<TValue> Values => values.Values;
    public int Count => values.Count;

    /// <summary>A note for whoever hands the dictionary on. It forbids nothing.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>
    /// Contains and CopyTo for whole pairs are reached through this interface view of the
    /// dictionary.
    /// </summary>
    ICollection<KeyValuePair<TKey, TValue>> Entries => values;

    public TValue this[TKey key]
    {
        get => values[key];
        set
        {
            // FindIndex gives the first pair of the key, the one whose value counts. Later
            // duplicates keep their own values, and the key keeps its place.
            if (ContainsKey(key)) pairs[pairs.FindIndex(Has(key))] = new(key, value);
            else pairs.Add(new(key, value));
            values[key] = value;
        }
    }

    public void Add(TKey key, TValue value)
    {
        // This throws on a key that is already there, so it comes first: the list is then still
        // untouched.
        values.Add(key, value);
        pairs.Add(new(key, value));
    }

    /// <summary>
    /// Takes out the duplicates of the key too, or a removed key would come back after saving and
    /// loading.
    /// </summary>
    public bool Remove(TKey key) => values.Remove(key) && pairs.RemoveAll(Has(key)) > 0;

    public void Clear()
    {
        pairs.Clear();
        values.Clear();
    }

    public bool ContainsKey(TKey key) => values.ContainsKey(key);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => values.TryGetValue(key, out value);
    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);
    public bool Contains(KeyValuePair<TKey, TValue> item) => Entries.Contains(item);
    /// <summary>
    /// Removes only if the value matches as well as the key.
    /// </summary>
    public bool Remove(KeyValuePair<TKey, TValue> item) => Contains(item) && Remove(item.Key);

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex)
    {
        if (array == null) throw new ArgumentException("The array cannot be null.");
        if (arrayIndex < 0) throw new ArgumentOutOfRangeException(nameof(arrayIndex), "The starting array index cannot be negative.");
        if (array.Length - arrayIndex < Count) throw new ArgumentException("The destination array has fewer elements than the collection.");
        Entries.CopyTo(array, arrayIndex);
    }

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Default equality is also what the dictionary uses, so list and lookup agree on which keys
    /// are the same.
    /// </summary>
    static Predicate<KeyValuePair<TKey, TValue>> Has(TKey key) => pair => EqualityComparer<TKey>.Default.Equals(pair.Key, key);
}

public static class SerializableDictionaryExtensions
{
    /// <summary>
    /// A key that two elements share throws in Add, unlike in the constructor.
    /// </summary>
    public static SerializableDictionary<TKey, TValue> ToSerializableDictionary<TElement, TKey, TValue>(
        this IEnumerable<TElement> elements, Func<TElement, TKey> getKey, Func<TElement, TValue> getValue) where TKey : notnull
    {
        SerializableDictionary<TKey, TValue> dictionary = [];
        foreach (var element in elements) dictionary.Add(getKey(element), getValue(element));
        return dictionary;
    }
}

sealed class SerializableDictionaryConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(SerializableDictionary<,>);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(AsPairs<,>).MakeGenericType(type.GetGenericArguments()))!;

    sealed class AsPairs<TKey, TValue> : JsonConverter<SerializableDictionary<TKey, TValue>> where TKey : notnull
    {
        /// <summary>
        /// The caller's options are passed on, so its converters apply to the keys and values.
        /// </summary>
        public override SerializableDictionary<TKey, TValue> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new(JsonSerializer.Deserialize<KeyValuePair<TKey, TValue>[]>(ref reader, options) ?? []);

        public override void Write(Utf8JsonWriter writer, SerializableDictionary<TKey, TValue> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value.Pairs, options);
    }
}
