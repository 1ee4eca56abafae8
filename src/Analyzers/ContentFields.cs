using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Linxi.Analyzers;

/// <summary>
/// Suppresses the compiler's null check for public fields of components. Content files fill them, which the compiler cannot see.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ContentFields : DiagnosticSuppressor
{
    static readonly SuppressionDescriptor filled = new("LINXI001", "CS8618", "A content file fills this field");

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions => [filled];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var warning in context.ReportedDiagnostics)
            if (warning.AdditionalLocations.Append(warning.Location).Any(place => IsFilled(place, context)))
                context.ReportSuppression(Suppression.Create(filled, warning));
    }

    static bool IsFilled(Location place, SuppressionAnalysisContext context) =>
        place.SourceTree is { } file
        && file.GetRoot(context.CancellationToken).FindNode(place.SourceSpan) is var node
        && context.GetSemanticModel(file).GetDeclaredSymbol(node, context.CancellationToken)
            is IFieldSymbol { DeclaredAccessibility: Accessibility.Public } field
        && IsComponent(field.ContainingType);

    static bool IsComponent(INamedTypeSymbol? type) =>
        type != null && (type.ToString() == "Linxi.Host.Component" || IsComponent(type.BaseType));
}
