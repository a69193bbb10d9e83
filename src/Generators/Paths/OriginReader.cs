/*
 * Turns expressions into Origins by recursion: Read goes back through conversions, choices, calls
 * and properties until it meets the object of a class, a template, a child or a variable.
 * Variables are only named, not followed; their values lie in CodeFacts. ReadLookUp recognises
 * calls that search for a child, ReadText makes paths of strings, and ReadArguments packs the
 * arguments of a call. Classes and methods are recognised by their simple names, so renaming one
 * means changing the sets here. The cache of IsObject is the only state that changes, and threads
 * may share it.
 */
using System.Collections.Concurrent;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Operations;

namespace Quillo.Generators.Paths;

/// <summary>Understands expressions that lead to an object of a template. What it does not understand is null.</summary>
internal sealed class OriginReader
{
    /// <summary>Behaviours, and what stands for an object or its place: each leads back to the object.</summary>
    private static readonly HashSet<string> ObjectClasses = ["SceneObject", "Behaviour", "Transform", "SceneObjectWrapper"];

    /// <summary>
    /// Properties that lead back to the object they are asked on: row.Transform has the origin of
    /// row.
    /// </summary>
    private static readonly HashSet<string> SameObject = ["Object", "SceneObject", "Transform"];

    /// <summary>
    /// Methods whose result is taken to lie on the object they are called on, as in
    /// row.Get&lt;Label&gt;(). ReadCall applies this only to overloads without a string parameter.
    /// </summary>
    private static readonly HashSet<string> SameObjectMethods = ["Get", "GetOrAdd", "Add", "Clone"];

    private static readonly HashSet<string> LookUpMethods =
        ["Find", "FindObj", "GetItem", "TryGetItem", "BindEvent", "BindValueChange", "BindButton", "Child", "Listen"];

    private readonly ConcurrentDictionary<ITypeSymbol, bool> _isObject = new(SymbolEqualityComparer.Default);

    /// <summary>
    /// A type counts if it or one of its bases bears a listed name. Type parameters and arrays are
    /// no named types and give false.
    /// </summary>
    public bool IsObject(ITypeSymbol? type) => type is INamedTypeSymbol && _isObject.GetOrAdd(type, static type =>
    {
        for (var at = type; at is not null; at = at.BaseType)
        {
            if (ObjectClasses.Contains(at.Name))
                return true;
        }

        return false;
    });

    public Origin? Read(IOperation? value)
    {
        switch (value)
        {
            case IConversionOperation conversion:
                // The operand says more than the type: a cast of row leads to the origin of row,
                // and only if that is unknown to the objects of the class it is cast to.
                return Read(conversion.Operand) ?? ReadByType(conversion);
            case ICoalesceOperation coalesce:
                return Join(Read(coalesce.Value), Read(coalesce.WhenNull));
            case IConditionalOperation choice:
                return Join(Read(choice.WhenTrue), Read(choice.WhenFalse));
            case IConditionalAccessOperation access:
                return Read(access.WhenNotNull);
            case IConditionalAccessInstanceOperation:
                // In row?.Get<Label>() the call stands on a placeholder, which has to be traced
                // back to row.
                return Read(AccessedBy(value));
            case IInstanceReferenceOperation { Type: INamedTypeSymbol type }:
                return new Origin.Self(type.OriginalDefinition);
            case IInvocationOperation call:
                // For calls and properties the expression is asked first, as it may name an exact
                // child; the type is the fallback.
                return ReadCall(call) ?? ReadByType(value);
            case IPropertyReferenceOperation property:
                return ReadProperty(property) ?? ReadByType(value);
            case ILocalReferenceOperation { Type: var type } local when IsObject(type):
                // For variables the type goes first: one of a class in source is known by that
                // class. Only a general type such as Transform needs the values that were put into
                // it.
                return ReadByType(value) ?? new Origin.Value(local.Local);
            case IParameterReferenceOperation { Type: var type } parameter when IsObject(type):
                return ReadByType(value) ?? new Origin.Value(parameter.Parameter.OriginalDefinition);
            case IFieldReferenceOperation { Type: var type } field when IsObject(type):
                return ReadByType(value) ?? new Origin.Value(field.Field.OriginalDefinition);
            default:
                return null;
        }
    }

    /// <summary>The objects of a list.</summary>
    public Origin? ReadEach(IOperation? list) => list switch
    {
        IConversionOperation conversion => ReadEach(conversion.Operand),
        IPropertyReferenceOperation { Property.Name: "Children" } children when Read(children.Instance) is { } parent => new Origin.AnyChild(parent),
        _ => null,
    };

    /// <summary>Null when a call looks for no child.</summary>
    public (Origin Parent, PathText Path, IArgumentOperation Argument)? ReadLookUp(IInvocationOperation call)
    {
        var method = call.TargetMethod;
        // Other types have a Find as well, so that name counts only on SceneObject itself. The
        // others need a parameter called path or key whose text can be read.
        if (!LookUpMethods.Contains(method.Name)
            || (method.Name == "Find" && method.ContainingType.Name != "SceneObject")
            || call.Arguments.FirstOrDefault(argument => argument.Parameter?.Name is "path" or "key") is not { } path
            || ReadText(path.Value) is not { } text)
            return null;
        // A parent that was left out still appears as an argument with its default value, and must
        // not hide the receiver.
        var given = call.Arguments.FirstOrDefault(argument => argument.Parameter?.Name == "parent" && argument.ArgumentKind != ArgumentKind.DefaultValue);
        // A parent that is given but not understood makes the look-up null. Falling back to the
        // receiver would test the path below the wrong object.
        var parent = given is not null ? Read(given.Value)
            : call.Instance is not null ? Read(call.Instance)
            : method.IsExtensionMethod ? Read(call.Arguments[0].Value)
            : null;
        return parent is null ? null : (parent, text, path);
    }

    /// <summary>
    /// A constant sum such as "List/" + "Row" is one text already. With a string parameter, prefix
    /// + "/Row" is joined from two pieces. If one side can't be read the whole is null, for half a
    /// path would name another child.
    /// </summary>
    public static PathText? ReadText(IOperation value) => value switch
    {
        { ConstantValue: { HasValue: true, Value: string text } } => PathText.Of(text),
        IConversionOperation conversion => ReadText(conversion.Operand),
        IParameterReferenceOperation { Type.SpecialType: SpecialType.System_String } parameter => PathText.Of(parameter.Parameter.OriginalDefinition),
        IBinaryOperation { OperatorKind: BinaryOperatorKind.Add } sum when ReadText(sum.LeftOperand) is { } start && ReadText(sum.RightOperand) is { } end =>
            start.With(end),
        _ => null,
    };

    /// <summary>A call of a method that the game has written itself.</summary>
    public Call ReadArguments(IMethodSymbol method, Origin? receiver, IEnumerable<IArgumentOperation> arguments)
    {
        var call = new Call(method.OriginalDefinition, receiver);
        foreach (var argument in arguments)
        {
            if (argument.Parameter is not { } parameter)
                continue;
            var text = parameter.Type.SpecialType == SpecialType.System_String ? ReadText(argument.Value) : null;
            var from = IsObject(parameter.Type) ? Read(argument.Value) : null;
            // Arguments are kept by the ordinal of their parameter, since named ones may stand in
            // another order. One that is neither text nor object is left out, and Call answers
            // null for it.
            if (text is not null || from is not null)
                call.Add(parameter.Ordinal, text, from, argument.Syntax.GetLocation());
        }

        return call;
    }

    /// <summary>
    /// A side that is not understood is dropped, so the result may be one origin although the code
    /// has two branches.
    /// </summary>
    private static Origin? Join(Origin? one, Origin? other) => one is null ? other : other is null ? one : new Origin.Either(one, other);

    /// <summary>A class of the game is known by the templates that it lies on.</summary>
    private Origin? ReadByType(IOperation value) =>
        value.Type is INamedTypeSymbol type && !ObjectClasses.Contains(type.Name) && type.Locations.Any(static place => place.IsInSource) && IsObject(type)
            ? new Origin.Self(type.OriginalDefinition)
            : null;

    private Origin? ReadCall(IInvocationOperation call)
    {
        var method = call.TargetMethod;
        // The look-up comes first because GetItem is among its names too: with a path it leads to
        // a child, and only without one to the object it was given.
        if (ReadLookUp(call) is { } found)
            return new Origin.Child(found.Parent, found.Path);
        if (method.Name == "Make" && method.ContainingType.Name == "TemplateLibrary")
            return ReadText(call.Arguments[0].Value) is { } path ? new Origin.Template(path) : null;
        // In a generic method Get<T>() has the type T, which IsObject refuses; it is let through
        // to be judged by its method.
        if (!IsObject(call.Type) && call.Type is not ITypeParameterSymbol)
            return null;
        if (IsObject(method.ContainingType) && !method.Parameters.Any(static parameter => parameter.Type.SpecialType == SpecialType.System_String))
        {
            // A window asks for what lies on a child that it has found already.
            if (method is { Name: "GetItem", Parameters.Length: 1 })
                return Read(call.Arguments[0].Value);
            if (SameObjectMethods.Contains(method.Name))
                return Read(call.Instance);
        }

        // Result carries the receiver and arguments of this one call, which the values that
        // CodeFacts keeps under the method's symbol lack.
        return method.Locations.Any(place => place.IsInSource)
            ? new Origin.Result(ReadArguments(method, Read(call.Instance), call.Arguments))
            : null;
    }

    private Origin? ReadProperty(IPropertyReferenceOperation property)
    {
        // row.Children[0] is read as any child of row; the index plays no part.
        if (property.Property.IsIndexer)
            return ReadEach(property.Instance);
        if (!IsObject(property.Type))
            return null;
        if (SameObject.Contains(property.Property.Name) && IsObject(property.Property.ContainingType))
            return Read(property.Instance);
        return property.Property.Locations.Any(place => place.IsInSource) ? new Origin.Value(property.Property.OriginalDefinition) : null;
    }

    private static IOperation? AccessedBy(IOperation value)
    {
        // Only an access whose right side was climbed out of is the one sought. In a?.B?.C the
        // placeholder before B lies in the left side of the inner access, so the climb passes that
        // one and finds a at the outer.
        for (var (inner, at) = (value, value.Parent); at is not null; (inner, at) = (at, at.Parent))
        {
            if (at is IConditionalAccessOperation access && access.WhenNotNull == inner)
                return access.Operation;
        }

        return null;
    }
}
