namespace Game.Item;

public sealed partial class DialogRedrawGachaError : DialogBehaviour
{

}
