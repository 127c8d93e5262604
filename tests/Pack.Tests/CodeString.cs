using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Pack.Tests;

/// <summary>A string in the code. A <see cref="Hole"/> replaces each part that is known only while the game runs.</summary>
/// <param name="Method">The method to which it is passed, if any.</param>
sealed record CodeString(string Text, string Method, string Place)
{
    public const char Hole = '…';

    public static IEnumerable<CodeString> In(params string[] projects) =>
        from project in projects
        from file in Directory.GetFiles(Project.PathOf("src/" + project), "*.cs", SearchOption.AllDirectories)
        from found in Parse(File.ReadAllText(file), Path.GetRelativePath(Project.PathOf(""), file))
        select found;

    public static IEnumerable<CodeString> Parse(string code, string file)
    {
        var root = CSharpSyntaxTree.ParseText(code).GetRoot();
        var constants = root.DescendantNodes().OfType<FieldDeclarationSyntax>()
            .Where(field => field.Modifiers.Any(SyntaxKind.ConstKeyword))
            .SelectMany(field => field.Declaration.Variables)
            .ToLookup(constant => constant.Identifier.Text, constant => constant.Initializer!.Value);
        return from node in root.DescendantNodes().OfType<ExpressionSyntax>()
               where IsString(node) && !node.Parent.IsKind(SyntaxKind.AddExpression)
               select new CodeString(TextOf(node), MethodOf(node), $"{file}({node.GetLocation().GetLineSpan().StartLinePosition.Line + 1})");

        string TextOf(SyntaxNode node) => node switch
        {
            LiteralExpressionSyntax { Token.Value: string text } => Regex.Replace(text, @"\{\d[^}]*}", $"{Hole}"),
            InterpolatedStringExpressionSyntax pieces => string.Concat(pieces.Contents.Select(TextOf)),
            InterpolatedStringTextSyntax piece => piece.TextToken.ValueText,
            InterpolationSyntax piece => TextOf(piece.Expression),
            BinaryExpressionSyntax sum when IsString(sum) => TextOf(sum.Left) + TextOf(sum.Right),
            IdentifierNameSyntax name when constants[name.Identifier.Text].ToList() is [var value] => TextOf(value),
            _ => $"{Hole}",
        };
    }

    /// <summary>Whether it can result in one of these names. One that ends with a slash or an underscore is the beginning of a name.</summary>
    public bool IsAmong(IEnumerable<string> names)
    {
        string pattern = string.Join(".*", Text.Split(Hole).Select(Regex.Escape));
        return names.Any(new Regex(Text.EndsWith('/') || Text.EndsWith('_') ? $"^{pattern}" : $"^{pattern}$").IsMatch);
    }

    public override string ToString() => $"{Place}: \"{Text}\"";

    static bool IsString(ExpressionSyntax node) => node is BinaryExpressionSyntax sum
        ? sum.IsKind(SyntaxKind.AddExpression) && (IsString(sum.Left) || IsString(sum.Right))
        : node.IsKind(SyntaxKind.StringLiteralExpression) || node is InterpolatedStringExpressionSyntax;

    /// <summary>A string is also passed to a method if it is one of the results of a condition or a switch.</summary>
    static string MethodOf(SyntaxNode node) => node.Parent switch
    {
        ConditionalExpressionSyntax or SwitchExpressionArmSyntax or SwitchExpressionSyntax or ParenthesizedExpressionSyntax => MethodOf(node.Parent),
        ArgumentSyntax argument when IsValueInText(argument) => "",
        ArgumentSyntax { Parent.Parent: InvocationExpressionSyntax call } => NameOf(call.Expression),
        ArgumentSyntax { Parent: TupleExpressionSyntax tuple } => MethodOf(tuple),
        _ => "",
    };

    /// <summary>Only the first argument of Localize is an id.</summary>
    static bool IsValueInText(ArgumentSyntax argument) => argument.Parent?.Parent is InvocationExpressionSyntax call
        && NameOf(call.Expression) == "Localize" && call.ArgumentList.Arguments[0] != argument;

    static string NameOf(ExpressionSyntax method) => method switch
    {
        MemberAccessExpressionSyntax member => NameOf(member.Name),
        MemberBindingExpressionSyntax member => NameOf(member.Name),
        SimpleNameSyntax name => name.Identifier.Text,
        _ => "",
    };
}
