/*
 * Sorts operations into CodeFacts: values put into symbols, calls, classes put on objects, names
 * given in code, and look-ups of children. Read chooses by the kind of operation; ReadCall tries a
 * look-up first, then what puts a class on an object, and ends in ReadArguments, which records the
 * call and hands its objects to the parameters. OriginReader interprets the expressions, and where
 * it returns null no fact is kept. Several threads may be in Read at once, so whatever it changes
 * must be a concurrent collection.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Operations;

namespace Quillo.Generators.Paths;

/// <summary>Collects from the code which objects go where, and who looks for which child.</summary>
internal sealed class CodeReader(CodeFacts facts)
{
    /// <summary>They say in the log that a child is missing.</summary>
    private static readonly HashSet<string> Demanding = ["GetItem", "BindEvent", "BindValueChange", "BindButton", "Child", "Listen"];

    private readonly OriginReader _origins = new();

    public void Read(IOperation operation, ISymbol around)
    {
        switch (operation)
        {
            case IInvocationOperation call:
                ReadCall(call, around);
                break;
            case IObjectCreationOperation { Constructor: { } constructor } creation:
                ReadArguments(constructor, receiver: null, creation.Arguments);
                foreach (var argument in creation.Arguments)
                {
                    // Only a constant counts: a name put together at run time leaves no entry.
                    if (argument is { Parameter.Name: "name" or "Name", Value.ConstantValue: { HasValue: true, Value: string made } })
                        facts.NewNames[made] = true;
                }

                break;
            case IVariableDeclaratorOperation { Initializer.Value: { } value } variable:
                Put(variable.Symbol, value);
                break;
            // This stands before the general assignment, where the name would be lost, because Put
            // drops a string as no object.
            case ISimpleAssignmentOperation { Target: IPropertyReferenceOperation { Property.Name: "Name" }, Value.ConstantValue: { HasValue: true, Value: string name } }:
                facts.NewNames[name] = true;
                break;
            // Both = and ??= come here. Values add up and none replaces another, so a field
            // assigned in two places has two origins.
            case IAssignmentOperation assignment:
                Put(TargetOf(assignment.Target), assignment.Value);
                break;
            case IFieldInitializerOperation fields:
                foreach (var field in fields.InitializedFields)
                    Put(field, fields.Value);
                break;
            case IPropertyInitializerOperation properties:
                foreach (var property in properties.InitializedProperties)
                    Put(property, properties.Value);
                break;
            // An expression body counts as a return too.
            case IReturnOperation { ReturnedValue: { } value }:
                Put(OwnerOf(operation, around), value);
                break;
            // In "found is Label label" the new variable gets the origin of found.
            case IIsPatternOperation match:
                Put(DeclaredBy(match.Pattern), match.Value);
                break;
            // Only a loop over Children gives something; its variable then stands for any one of
            // them.
            case IForEachLoopOperation { LoopControlVariable: IVariableDeclaratorOperation variable } loop when _origins.ReadEach(loop.Collection) is { } each:
                facts.Put(variable.Symbol, each);
                break;
        }
    }

    private void ReadCall(IInvocationOperation call, ISymbol around)
    {
        var method = call.TargetMethod;
        // A call understood as a look-up ends here and is not recorded as an ordinary call as
        // well.
        if (_origins.ReadLookUp(call) is var (parent, path, argument))
        {
            // A look-up is sure if its method is a demanding one or a ! follows it, and no choice
            // stands around it. Find("Row")! straight in a method body is sure; the same within an
            // if is not.
            var isSure = (Demanding.Contains(method.Name) || call.Syntax.Parent.IsKind(SyntaxKind.SuppressNullableWarningExpression)) && !IsChoice(call);
            facts.LookUps.Add(new LookUp(parent, path, around, argument.Syntax.GetLocation(), isSure));
            // With TryGetItem and its like the child arrives in an out variable, for which there
            // is no value expression that Put could read. A discard has no target and is dropped.
            if (call.Arguments.FirstOrDefault(static given => given.Parameter?.RefKind == RefKind.Out) is { } found)
                PutOrigin(TargetOf(found.Value), new Origin.Child(parent, path));
            return;
        }

        // One class puts another one on an object.
        if (method is { Name: "Add" or "GetOrAdd", ContainingType.Name: "SceneObject", TypeArguments.Length: 1 }
            && method.TypeArguments[0] is INamedTypeSymbol type
            && _origins.IsObject(type)
            && _origins.Read(call.Instance) is { } home)
            facts.PutOn(type.OriginalDefinition, home);

        // A part of a window gets its object from whoever makes it.
        if (method.MethodKind == MethodKind.Constructor && around.ContainingType is { } owner)
        {
            // A constructor comes as an invocation only in ": base(...)" or ": this(...)". A
            // SceneObject passed on there is taken as the object on which the class around lies.
            foreach (var given in call.Arguments)
            {
                if (given.Parameter?.Type.Name == "SceneObject" && _origins.Read(given.Value) is { } part)
                    facts.PutOn(owner.OriginalDefinition, part);
            }
        }

        // The part of a class that belongs to its base works on the same object.
        var receiver = method.MethodKind == MethodKind.Constructor ? new Origin.Self(around.ContainingType.OriginalDefinition) : _origins.Read(call.Instance);
        ReadArguments(method, receiver, call.Arguments);
    }

    private void ReadArguments(IMethodSymbol method, Origin? receiver, IEnumerable<IArgumentOperation> arguments)
    {
        // A method from a library has no body here into which its arguments could be followed.
        if (!method.Locations.Any(static place => place.IsInSource))
            return;
        var call = _origins.ReadArguments(method, receiver, arguments);
        facts.Add(call);
        // The parameters must be those of the original definition, as Call.Has compares their
        // method with the one that Call holds in that form. Those of a constructed generic method
        // would not match.
        foreach (var parameter in method.OriginalDefinition.Parameters)
        {
            if (call.Object(parameter) is { } given)
                facts.Put(parameter, given);
        }
    }

    /// <summary>
    /// A null literal has no type and so leaves no value.
    /// </summary>
    private void Put(ISymbol? target, IOperation value)
    {
        if (target is not null && _origins.IsObject(value.Type) && _origins.Read(value) is { } from)
            PutOrigin(target, from);
    }

    /// <summary>
    /// Members of a generic class are kept under their original definition, so that facts from
    /// Box&lt;A&gt; and Box&lt;B&gt; meet at one symbol.
    /// </summary>
    private void PutOrigin(ISymbol? target, Origin from)
    {
        if (target is not null)
            facts.Put(target.OriginalDefinition, from);
    }

    private static ISymbol? TargetOf(IOperation target) => target switch
    {
        ILocalReferenceOperation local => local.Local,
        IFieldReferenceOperation field => field.Field,
        IPropertyReferenceOperation property => property.Property,
        IParameterReferenceOperation parameter => parameter.Parameter,
        IDeclarationExpressionOperation declaration => TargetOf(declaration.Expression),
        _ => null,
    };

    /// <summary>
    /// Only a name for the whole value is taken, also behind a "not". Names deeper in a pattern
    /// stand for other objects.
    /// </summary>
    private static ISymbol? DeclaredBy(IPatternOperation pattern) => pattern switch
    {
        IRecursivePatternOperation { DeclaredSymbol: { } symbol } => symbol,
        IDeclarationPatternOperation { DeclaredSymbol: { } symbol } => symbol,
        INegatedPatternOperation not => DeclaredBy(not.Pattern),
        _ => null,
    };

    /// <summary>Some objects of a class may never come to this place.</summary>
    private static bool IsChoice(IOperation operation)
    {
        // The walk goes up to the root of the operation. A look-up within the condition of an if
        // counts as a choice too, which makes it unsure rather than wrongly demanded.
        for (var at = operation.Parent; at is not null; at = at.Parent)
        {
            if (at is IConditionalOperation or ISwitchOperation or ISwitchExpressionOperation or ILoopOperation or ICoalesceOperation or IBinaryOperation or IAnonymousFunctionOperation)
                return true;
        }

        return false;
    }

    /// <summary>Whose result a return is; null within a lambda.</summary>
    private static ISymbol? OwnerOf(IOperation operation, ISymbol around)
    {
        // The nearest function wins: a return in a local function belongs to that function, not to
        // the method around it.
        for (var at = operation.Parent; at is not null; at = at.Parent)
        {
            if (at is IAnonymousFunctionOperation)
                return null;
            if (at is ILocalFunctionOperation function)
                return function.Symbol.OriginalDefinition;
        }

        // A getter's result is kept under its property, where assignments to the property also go.
        return around is IMethodSymbol { AssociatedSymbol: { } property } ? property.OriginalDefinition : around.OriginalDefinition;
    }
}
