using Tavix.Engine;

namespace Tavix.Controls;

/// <summary>Draws a separate tree into a picture in every frame. This is expensive, so only a few may exist at once.</summary>
public sealed class OffscreenRender : IDisposable
{
    public const int Max = 20;

    readonly Camera camera;

    public OffscreenRender(Picture rawImage)
    {
        var stage = rawImage.Host.GetOrCreate<Stage>().Node;
        if (stage.Children.Count >= Max) throw new InvalidOperationException("Cannot Gen OffscreenRender Index!!");
        Root = stage.Add("OffscreenRender:Root");
        Root.Size = rawImage.Node.Size;
        camera = Root.Add<Camera>();
        camera.Target = rawImage;
        rawImage.Keep(this);
    }

    /// <summary>The root of the tree that is drawn. It has the picture's size.</summary>
    public Node Root { get; }

    public Sprite? RenderTexture => camera.Texture;

    /// <summary>Ends the drawing. It also ends when the picture is destroyed.</summary>
    public void Dispose() => Root.Destroy();

    /// <summary>Holds all the roots in a place where they are neither visible nor touched.</summary>
    sealed class Stage
    {
        public Node Node { get; } = GameHost.Current.Scenes.Persistent.Add(nameof(OffscreenRender));

        public Stage()
        {
            Node.Alpha = 0;
            Node.Scale = default;
        }
    }

    sealed class Camera : Component
    {
        public Picture Target { get; set; } = null!;
        public Sprite? Texture { get; private set; }

        protected override void OnFrame() => Show(new(Host.Painter.Portrait(Node), Node.Size, Node.Size / 2));

        protected override void OnDestroyed() => Show(null);

        void Show(Sprite? texture)
        {
            Texture?.Image.Dispose();
            Target.Sprite = Texture = texture;
        }
    }
}
