/*
 * Turns a fragment of SVG into drawing calls on a Skia canvas. The constructor parses the text
 * once and indexes the elements that have an id. Each drawing then walks the tree from its root
 * and gives every visited element its own saved canvas state. Shapes become paths, while their
 * paints come from attributes on the element or its ancestors and may lead through the index to a
 * gradient. An unknown element or transformation met on the way throws, so an icon is not drawn
 * with a silent gap.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Draws the subset of SVG that the coloured icons use: groups, paths, circles and ellipses, in plain colours and gradients.</summary>
sealed class SvgPicture
{
    readonly XElement root;
    readonly Dictionary<string, XElement> named;

    /// <param name="content">The SVG elements of the picture, without the surrounding document.</param>
    public SvgPicture(string content)
    {
        // The added group gives the fragment the single root that XML demands, so the content may
        // hold several elements side by side.
        root = XElement.Parse($"<g>{content}</g>");
        // The keys include the "#" of a reference: id="a" is found as "#a". Two elements with the
        // same id make ToDictionary throw.
        named = root.Descendants().Where(element => element.Attribute("id") != null).ToDictionary(element => $"#{element.Attribute("id")!.Value}");
    }

    public void Draw(SKCanvas canvas) => Draw(canvas, root);

    void Draw(SKCanvas canvas, XElement element)
    {
        // On return this restores the state from entry. That undoes the transformation and the
        // clip and also closes the opacity layer, so the next sibling starts unaffected.
        using var restoring = new SKAutoCanvasRestore(canvas);
        if (element.Attribute("transform") is { } transform) canvas.Concat(ReadTransform(transform.Value));
        // Clipping follows the transformation, so the clip's shapes are placed in the element's
        // own coordinates.
        if (Named(element, "clip-path") is { } clip)
            foreach (var part in clip.Elements()) canvas.ClipPath(ShapeOf(Named(part, "href") ?? part), antialias: true);
        if (element.Attribute("opacity") is not null)
        {
            // The layer fades the element as a whole. If each shape were faded alone, overlapping
            // ones would show through each other.
            using var layer = new SKPaint { ColorF = new(1, 1, 1, Number(element, "opacity")) };
            canvas.SaveLayer(layer);
        }
        switch (element.Name.LocalName)
        {
            case "g": foreach (var child in element.Elements()) Draw(canvas, child); break;
            case "use": Draw(canvas, Named(element, "href")!); break;
            case "path" or "circle" or "ellipse": DrawShape(canvas, element); break;
            case "defs" or "clipPath" or "linearGradient" or "radialGradient": break; // these are drawn where other elements refer to them
            case var other: throw new FormatException($"An icon contains <{other}>, which {nameof(SvgPicture)} cannot draw yet.");
        }
    }

    /// <summary>
    /// Fills before it strokes, so that the inner half of the stroke stays visible. A shape with
    /// neither attribute, on itself or around it, becomes black without an outline.
    /// </summary>
    void DrawShape(SKCanvas canvas, XElement element)
    {
        using var path = ShapeOf(element);
        if (PaintFor(element, "fill", "#000") is { } fill)
            using (fill) canvas.DrawPath(path, fill);
        if (PaintFor(element, "stroke", "none") is { } stroke)
            using (stroke)
            {
                stroke.Style = SKPaintStyle.Stroke;
                stroke.StrokeWidth = Read(Inherited(element, "stroke-width", "1"));
                stroke.StrokeMiter = Read(Inherited(element, "stroke-miterlimit", "4"));
                stroke.StrokeCap = Inherited(element, "stroke-linecap", "butt") == "round" ? SKStrokeCap.Round : SKStrokeCap.Butt;
                canvas.DrawPath(path, stroke);
            }
    }

    static SKPath ShapeOf(XElement element)
    {
        if (element.Name.LocalName == "path") return Path(element.Attribute("d")!.Value);
        float radius = Number(element, "r");
        // A circle has only "r", which then serves as both radii; an ellipse brings "rx" and "ry".
        // A missing centre counts as 0.
        return Oval(Number(element, "cx"), Number(element, "cy"), Number(element, "rx", radius), Number(element, "ry", radius));
    }

    /// <summary>Returns the paint for a fill or a stroke; null if there is none.</summary>
    SKPaint? PaintFor(XElement element, string kind, string otherwise)
    {
        string value = Inherited(element, kind, otherwise);
        if (value == "none") return null;
        var paint = new SKPaint { IsAntialias = true };
        // A colour such as "#fff" goes through the same lookup as "url(#a)", and is parsed as a
        // colour because no element has that id.
        if (Named(value) is { } gradient) paint.Shader = ShaderOf(gradient);
        else paint.Color = SKColor.Parse(value);
        return paint;
    }

    /// <summary>
    /// Offsets and coordinates are read as plain numbers, so a percentage would throw. The
    /// coordinates are in the units of the shape, not shares of its size.
    /// </summary>
    static SKShader ShaderOf(XElement gradient)
    {
        var stops = gradient.Elements().ToList();
        SKColorF ColorOf(XElement stop) => SKColor.Parse(stop.Attribute("stop-color")!.Value);
        SKColorF[] colors = [.. stops.Select(stop => ColorOf(stop).WithAlpha(Number(stop, "stop-opacity", 1)))];
        float[] places = [.. stops.Select(stop => Number(stop, "offset"))];
        var matrix = gradient.Attribute("gradientTransform") is { } transform ? ReadTransform(transform.Value) : SKMatrix.Identity;
        SKPoint Point(string x, string y) => new(Number(gradient, x), Number(gradient, y));
        return gradient.Name.LocalName == "linearGradient"
            ? SKShader.CreateLinearGradient(Point("x1", "y1"), Point("x2", "y2"), colors, null, places, SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateRadialGradient(Point("cx", "cy"), Number(gradient, "r"), colors, null, places, SKShaderTileMode.Clamp, matrix);
    }

    static SKMatrix ReadTransform(string text)
    {
        var matrix = SKMatrix.Identity;
        foreach (string step in text.Split(')', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = step.Split('(');
            float[] n = [.. parts[1].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Read)];
            // PreConcat makes the last step in the text act first, as SVG requires: "translate(10)
            // scale(2)" takes x = 1 to 2 and then to 12.
            matrix = matrix.PreConcat(parts[0].Trim() switch
            {
                "matrix" => new(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
                "rotate" => SKMatrix.CreateRotationDegrees(n[0], n.ElementAtOrDefault(1), n.ElementAtOrDefault(2)),
                "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                "translate" => SKMatrix.CreateTranslation(n[0], n.ElementAtOrDefault(1)),
                var other => throw new FormatException($"An icon has the transformation \"{other}\", which {nameof(SvgPicture)} does not support yet."),
            });
        }
        return matrix;
    }

    /// <summary>Returns the element to which another one refers.</summary>
    XElement? Named(XElement element, string attribute) => element.Attribute(attribute) is { } reference ? Named(reference.Value) : null;

    /// <summary>
    /// Cuts "url(#a)" down to "#a" and takes "#a" as it is; the result is null if no element has
    /// that id.
    /// </summary>
    XElement? Named(string reference) => named.GetValueOrDefault(reference.StartsWith("url(") ? reference[4..^1] : reference);

    /// <summary>
    /// The nearest value wins: a path without a fill takes that of its innermost group that has
    /// one.
    /// </summary>
    static string Inherited(XElement element, string name, string otherwise) =>
        element.AncestorsAndSelf().Select(outer => outer.Attribute(name)?.Value).FirstOrDefault(value => value != null) ?? otherwise;

    static float Number(XElement element, string name, float otherwise = 0) => element.Attribute(name) is { } number ? Read(number.Value) : otherwise;

    /// <summary>
    /// The invariant culture keeps "0.5" a half on systems that write decimals with a comma.
    /// </summary>
    static float Read(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}
