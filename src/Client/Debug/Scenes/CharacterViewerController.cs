using System.Globalization;
using Game.Character;
using Game.InGame.Battle;

namespace Game.Debug;

/// <summary>Shows the pictures and the figure of every hero and monster in the catalog, and plays the figure's clips.</summary>
public sealed partial class CharacterViewerController : ToolScene
{
    const string CharacterPath = "Character/", MonsterPath = "Monster/";

    int[] ids = [];

    public override SceneType CurrScene => SceneType.CharacterViewer;
    protected override string Title => "Characters";
    protected override Requirement Needs => Requirement.Content;

    bool ShowsMonsters => dropdownCharaOrMonster.Selected == 1;

    protected override void OnReady()
    {
        battleGround.Show(AssetAddress.AreaBg(id: 1));
        dropdownCharaOrMonster.Options = ["Characters", "Monsters"];
        dropdownCharaOrMonster.Changes.Listen(this, _ => SetDropdownIds());
        dropdownIds.Changes.Listen(this, _ => OnDropdownIds());
        dropdownAnimation.Changes.Listen(this, _ => OnDropdownAnimation());
        btnPlayAnimation.OnClickExt(OnDropdownAnimation);
        toggleLoop.OnValueChangedExt(_ => OnDropdownAnimation());
        btnBGColor.OnClickExt(OnChangeBGColor);
        btnViewerSwiter.OnClickExt(OnViewerSwiter);
        SetDropdownIds();
    }

    static int[] GetIds(string path) =>
    [
        .. AssetManager.Instance.GetSimilarAsset<FigureData>(path).Select(address => address.Split('/')[1]).Where(folder => folder != "Default")
            .Select(folder => int.Parse(folder, CultureInfo.InvariantCulture)).Order(),
    ];

    void SetDropdownIds()
    {
        ids = GetIds(ShowsMonsters ? MonsterPath : CharacterPath);
        dropdownIds.Options = [.. ids.Select(id => $"{id}  {Localize(ShowsMonsters ? Monster(id).NameId : Hero(id).NameId)}")];
        OnDropdownIds();
    }

    static CharacterTableRecord Hero(int id) => Tables.Core.CharacterTable[id];
    static MonsterTableRecord Monster(int id) => Tables.Core.MonsterTable[id];

    void OnDropdownIds()
    {
        imageThumb.Node.Active = imageIcon.Node.Active = !ShowsMonsters;
        if (ShowsMonsters) SetMonster(ids[dropdownIds.Selected]);
        else SetChara(ids[dropdownIds.Selected]);
    }

    void SetChara(int id)
    {
        imageIcon.Show(AssetAddress.CharacterIcon(Hero(id)));
        imageThumb.Show(AssetAddress.CharacterThumb(Hero(id)));
        imageFragment.Show(AssetAddress.CharacterFrag(Hero(id)));
        SetSpine(AssetAddress.CharacterModel(id));
    }

    void SetMonster(int id)
    {
        imageFragment.Show(AssetAddress.MonsterIcon(Monster(id)));
        SetSpine(AssetAddress.MonsterModel(id));
    }

    /// <summary>Returns whether the picture that is shown is the last of these addresses, which is the default for all things of its kind.</summary>
    static bool IsDefault<T>(string[] addresses) => addresses.FirstOrDefault(AssetManager.Instance.IsAssetAvailable<T>) == addresses[^1];

    void SetSpine(string[] addresses)
    {
        spineDefault.Active = IsDefault<FigureData>(addresses);
        spineSlot.Load(addresses, figure =>
        {
            currentSpine.Figure = null; // setting the options raises a change event, which must not play a clip of the old list
            dropdownAnimation.Options = [.. figure?.Clips.Keys ?? []];
            currentSpine.Figure = figure;
            PlaceSpine();
            OnDropdownAnimation();
        });
    }

    void OnDropdownAnimation()
    {
        if (currentSpine.Figure is not null) currentSpine.Play(dropdownAnimation.Caption, toggleLoop.IsOn);
    }

    void OnViewerSwiter()
    {
        ShowViewer(!Panel.Active);
        PlaceSpine();
    }

    /// <summary>Moves the figure to the viewer or, while that is hidden, to the place of an enemy in battle.</summary>
    void PlaceSpine()
    {
        var slot = new BattleFormation(Tables.Core.SystemConst.Attribute.BattleFormation).GetSlotInfo(1, 1).Position;
        currentSpine.Node.MoveTo(Panel.Active ? spineRoot : coregameEnemyRoot);
        currentSpine.Node.Position = Panel.Active ? default : new(slot.X, slot.Y);
        currentSpine.SetFacePosition(Panel.Active ? ViewerHeight : BattleHeight);
    }
}
