/*
 * Turns objects into compact JSON text and back by reflection. Write picks a Shape by the object's
 * runtime type, Read by T, and Shapes keeps what Make chose. List and record shapes call the
 * shapes of their items and fields, so one writer or reader passes through the whole value
 * recursively. Each shape must leave the reader on its value's last token, because the caller
 * steps on from there. A null from a shape means that nothing usable was found: within a list or
 * record that part is passed over, at the top it becomes a failure.
 */
using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Calyra.Engine;

/// <summary>
/// Stores a record's settable automatic properties among its fields, each under the name that its field would have:
/// PlayerId as "_playerId".
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StoresPropertiesAttribute : Attribute;

/// <summary>The stored name of a property that was renamed since.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StoredAsAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>
/// Plain records as JSON: every instance field (private ones too, base class first) under its declared name in
/// declaration order, enumerations as numbers. Left out are read-only fields, those marked
/// <see cref="NonSerializedAttribute"/> and, without <see cref="StoresPropertiesAttribute"/>, properties. A reader
/// keeps the constructor's value of every field that the text doesn't name, so records can grow.
/// </summary>
public static class RecordJson
{
    private static readonly ConcurrentDictionary<Type, Shape> Shapes = new();

    /// <summary>
    /// Without validation the writer doesn't notice a missing end or a value without a name, so the
    /// shapes have to pair these themselves. The relaxed encoder leaves letters such as é as they
    /// are.
    /// </summary>
    private static readonly JsonWriterOptions Compact = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        SkipValidation = true,
    };

    /// <summary>
    /// One per thread, so that writers on different threads don't mix their bytes. It starts as
    /// null on every thread, which is why Write creates it on demand.
    /// </summary>
    [ThreadStatic] private static ArrayBufferWriter<byte>? buffer;

    /// <summary>An absent record gives an empty text.</summary>
    public static string Write(object? record)
    {
        if (record is null) return "";
        var bytes = buffer ??= new ArrayBufferWriter<byte>(16 * 1024);
        bytes.ResetWrittenCount();
        // Disposing the writer flushes it; before that, the buffer may lack the last bytes that
        // the next line turns into text.
        using (var json = new Utf8JsonWriter(bytes, Compact)) Shape.Of(record.GetType()).Write(json, record);
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    /// <summary>
    /// An empty text gives no record, an unreadable one neither: it goes to <paramref name="unreadable"/>, or to the log.
    /// </summary>
    public static T? Read<T>(string? text, Action<Exception>? unreadable = null)
    {
        if (string.IsNullOrWhiteSpace(text)) return default;
        // Rented for the worst case, and the pool may give more than that. Only the bytes that
        // GetBytes reports go to the reader; the rest is left from earlier use.
        var bytes = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        try
        {
            var json = new Utf8JsonReader(bytes.AsSpan(0, Encoding.UTF8.GetBytes(text, bytes)));
            json.Read();
            // A shape answers null for a text of another kind, such as a number where a list is
            // due. Here that becomes an exception, so that it is reported like broken JSON.
            var record = Shape.Of(typeof(T)).Read(ref json) is T value
                ? value
                : throw new JsonException($"The text holds no {typeof(T).Name}");
            if (json.Read()) throw new JsonException("The text goes on after its end");
            return record;
        }
        catch (Exception failure) when (failure is JsonException or FormatException or InvalidOperationException)
        {
            // The NotSupportedException of Make isn't among those caught, so a type that can't be
            // stored reaches the caller instead of counting as an absent record.
            if (unreadable is not null) unreadable(failure);
            else Log.Warning($"A stored {typeof(T).Name} can't be read and counts as absent: {failure.Message}");
            return default;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }

    /// <summary>How values of one type are written and read. Reading gives null where the text holds something else.</summary>
    private abstract class Shape
    {
        /// <summary>
        /// Make may call this again for a list's items while the outer type is still being added.
        /// GetOrAdd runs it outside its locks, so that works, and when two threads make the same
        /// shape, one result is kept for both.
        /// </summary>
        public static Shape Of(Type type) => Shapes.GetOrAdd(type, Make);

        public abstract void Write(Utf8JsonWriter json, object? value);

        /// <summary>Starts on the value's first token and ends on its last.</summary>
        public abstract object? Read(ref Utf8JsonReader json);

        /// <summary>
        /// The order matters. Characters and flags are primitive, too, and must be taken before the
        /// numbers; strings and lists are enumerable and must be taken before the line that refuses
        /// all other collections. A class derived from List&lt;&gt; is refused, since only the
        /// exact generic type matches.
        /// </summary>
        private static Shape Make(Type type)
        {
            if (type == typeof(string)) return new TextShape();
            if (type == typeof(char)) return new CharacterShape();
            if (type == typeof(bool)) return new FlagShape();
            if (type.IsEnum) return new EnumerationShape(type);
            if (type.IsPrimitive) return new NumberShape(type);
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return new ListShape(type);
            if (typeof(IEnumerable).IsAssignableFrom(type) || typeof(Delegate).IsAssignableFrom(type) || type.IsAbstract)
                throw new NotSupportedException($"{type} can't be stored in a record");
            return new RecordShape(type);
        }
    }

    private sealed class TextShape : Shape
    {
        public override void Write(Utf8JsonWriter json, object? value)
        {
            // A null text is stored as an empty one and comes back as that. In the short way
            // below, backslashes are doubled before quotes are escaped; the other way round, the
            // backslash put before a quote would be doubled as well and the quote would end the
            // text early.
            var text = (string?)value ?? "";

            // Records within records are long texts full of quotes, which the writer escapes one by one.
            if (text.AsSpan().ContainsAnyExceptInRange(' ', '~')) json.WriteStringValue(text);
            else json.WriteRawValue($"\"{text.Replace(@"\", @"\\").Replace("\"", "\\\"")}\"", skipInputValidation: true);
        }

        public override object? Read(ref Utf8JsonReader json) =>
            json.TokenType == JsonTokenType.String ? json.GetString() : Skip(ref json);
    }

    private sealed class CharacterShape : Shape
    {
        public override void Write(Utf8JsonWriter json, object? value) => json.WriteStringValue(((char)value!).ToString());

        /// <summary>
        /// Exactly one UTF-16 unit is accepted: "a" gives a, while "" and "ab" give null.
        /// </summary>
        public override object? Read(ref Utf8JsonReader json) =>
            json.TokenType == JsonTokenType.String && json.GetString() is [var only] ? only : Skip(ref json);
    }

    private sealed class FlagShape : Shape
    {
        public override void Write(Utf8JsonWriter json, object? value) => json.WriteBooleanValue((bool)value!);

        public override object? Read(ref Utf8JsonReader json) =>
            json.TokenType is JsonTokenType.True or JsonTokenType.False ? json.GetBoolean() : Skip(ref json);
    }

    private sealed class EnumerationShape(Type type) : Shape
    {
        public override void Write(Utf8JsonWriter json, object? value) =>
            json.WriteNumberValue(Convert.ToInt64(value));

        /// <summary>
        /// Enum.ToObject doesn't ask whether the number has a name, so a value that the enumeration
        /// doesn't declare is kept as its number.
        /// </summary>
        public override object? Read(ref Utf8JsonReader json) =>
            json.TokenType == JsonTokenType.Number && json.TryGetInt32(out var number)
                ? Enum.ToObject(type, number)
                : Skip(ref json);
    }

    private sealed class NumberShape(Type type) : Shape
    {
        public override void Write(Utf8JsonWriter json, object? value)
        {
            // JSON has no NaN or infinity. They are written as null, which on reading leaves a
            // field at its constructor's value and drops a list's item.
            switch (value)
            {
                case int number: json.WriteNumberValue(number); break;
                case float number when float.IsFinite(number): json.WriteNumberValue(number); break;
                case double number when double.IsFinite(number): json.WriteNumberValue(number); break;
                case float or double: json.WriteNullValue(); break;
                default: json.WriteNumberValue(Convert.ToInt64(value)); break;
            }
        }

        public override object? Read(ref Utf8JsonReader json)
        {
            if (json.TokenType != JsonTokenType.Number) return Skip(ref json);
            if (type == typeof(int) && json.TryGetInt32(out var whole)) return whole;
            if (type == typeof(long) && json.TryGetInt64(out var large)) return large;
            if (type == typeof(float)) return json.GetSingle();
            if (type == typeof(double)) return json.GetDouble();
            try
            {
                // Reached by the smaller kinds, and by int and long when the text isn't a whole
                // number in their range. Halves round to the even neighbour: for an int, 2.5 gives
                // 2 and 3.5 gives 4. 300 for a byte overflows and gives null.
                return Convert.ChangeType(json.GetDouble(), type);
            }
            catch (OverflowException)
            {
                return null;
            }
        }
    }

    private sealed class ListShape(Type type) : Shape
    {
        /// <summary>
        /// Looked up at once, so a list of something that can't be stored fails when its shape is
        /// made. Lists of records don't recurse without end here, because RecordShape asks for its
        /// fields' shapes later.
        /// </summary>
        private readonly Shape items = Of(type.GetGenericArguments()[0]);

        public override void Write(Utf8JsonWriter json, object? value)
        {
            json.WriteStartArray();
            // A null list is written as [] and comes back as an empty list.
            foreach (var item in (IList?)value ?? Array.Empty<object>()) items.Write(json, item);
            json.WriteEndArray();
        }

        public override object? Read(ref Utf8JsonReader json)
        {
            if (json.TokenType != JsonTokenType.StartArray) return Skip(ref json);
            var list = (IList)Activator.CreateInstance(type)!;
            while (json.Read() && json.TokenType != JsonTokenType.EndArray)
            {
                // Items without a usable value are dropped and the later ones move up: [1,"x",3]
                // read as a list of int gives 1 and 3.
                if (items.Read(ref json) is { } item) list.Add(item);
            }
            return list;
        }
    }

    private sealed class RecordShape : Shape
    {
        private readonly Type type;
        private readonly List<(FieldInfo Field, JsonEncodedText Name)> fields;
        /// <summary>
        /// Runs parallel to the fields: the same index means the same field. An entry stays null
        /// until ShapeOf first needs it.
        /// </summary>
        private readonly Shape?[] shapes;

        public RecordShape(Type type)
        {
            this.type = type;
            fields = StoredFields(type).Select(field => (field, JsonEncodedText.Encode(StoredName(field)))).ToList();
            shapes = new Shape?[fields.Count];
        }

        public override void Write(Utf8JsonWriter json, object? value)
        {
            if (value is null)
            {
                json.WriteNullValue();
                return;
            }
            json.WriteStartObject();
            for (var i = 0; i < fields.Count; i++)
            {
                json.WritePropertyName(fields[i].Name);
                // The shape follows the field's declared type, not the value's. An object of a
                // derived class is therefore stored with the declared class's fields alone.
                ShapeOf(i).Write(json, fields[i].Field.GetValue(value));
            }
            json.WriteEndObject();
        }

        public override object? Read(ref Utf8JsonReader json)
        {
            if (json.TokenType != JsonTokenType.StartObject) return Skip(ref json);
            // The constructor has to run, as it supplies the values of fields that the text lacks;
            // it may be private but must take no arguments. The record stays an object until the
            // end, so that for a struct SetValue changes this one box and not a copy.
            var record = Activator.CreateInstance(type, nonPublic: true)!;
            var expected = 0;
            while (json.Read() && json.TokenType != JsonTokenType.EndObject)
            {
                // The name has to be compared before the next Read, which moves the reader on to
                // the value.
                var index = Find(ref json, expected);
                json.Read();
                if (index < 0)
                {
                    // Passes over a whole object or array; on a simple value it stays. The
                    // expected index is kept, so the next known name is still found at the first
                    // try.
                    json.Skip();
                    continue;
                }
                // Null, whether written or due to a mismatch, leaves the constructor's value. If a
                // name occurs twice, the later usable value wins.
                if (ShapeOf(index).Read(ref json) is { } value) fields[index].Field.SetValue(record, value);
                expected = index + 1;
            }
            return record;
        }

        // Shapes of fields are looked up late, so that a record may hold a list of its own kind.
        private Shape ShapeOf(int index) => shapes[index] ??= Of(fields[index].Field.FieldType);

        /// <summary>
        /// Names normally come in the order in which they were written, so the first comparison
        /// mostly hits. Otherwise the search wraps around: with 4 fields and 2 expected, it tries
        /// 2, 3, 0, 1. An expected index equal to the count starts again at 0.
        /// </summary>
        private int Find(ref Utf8JsonReader json, int expected)
        {
            for (var step = 0; step < fields.Count; step++)
            {
                var index = (expected + step) % fields.Count;
                if (json.ValueTextEquals(fields[index].Name.EncodedUtf8Bytes)) return index;
            }
            return -1;
        }

        private static IEnumerable<FieldInfo> StoredFields(Type? type)
        {
            if (type is null) return [];
            // Each class is asked for its own fields only, because private ones of a base class
            // aren't visible through a derived type. Sorting by metadata token gives the
            // declaration order, which GetFields doesn't promise. StoresProperties on a base class
            // counts for derived classes, too, but not the other way round.
            var own = type
                .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !field.IsInitOnly)
                .Where(field => !field.IsDefined(typeof(NonSerializedAttribute)))
                .Where(field => !field.IsDefined(typeof(CompilerGeneratedAttribute)) || type.IsDefined(typeof(StoresPropertiesAttribute)))
                .OrderBy(field => field.MetadataToken);
            return StoredFields(type.BaseType).Concat(own);
        }

        // The compiler names the field behind the property X "<X>k__BackingField".
        private static string StoredName(FieldInfo field)
        {
            // "<PlayerId>k__BackingField" gives the property PlayerId and then "_playerId", unless
            // StoredAs names another. Changing this rule would make stored texts lose those
            // values, as their names would no longer be found.
            if (field.Name[0] != '<') return field.Name;
            var property = field.Name[1..field.Name.IndexOf('>')];
            return field.DeclaringType!.GetProperty(property, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!
                .GetCustomAttribute<StoredAsAttribute>()?.Name ?? $"_{char.ToLowerInvariant(property[0])}{property[1..]}";
        }
    }

    /// <summary>
    /// Moves to the end of an object or array and stays on a simple value, so a mismatch, too, ends
    /// on the value's last token.
    /// </summary>
    private static object? Skip(ref Utf8JsonReader json)
    {
        json.Skip();
        return null;
    }
}
