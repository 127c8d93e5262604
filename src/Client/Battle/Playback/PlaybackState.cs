namespace Game.Battle.Playback;

/// <summary>The steps that a battle shows between two actions of the player.</summary>
public enum PlaybackState
{
    InitBoard, Wave, EnemiesAppear, Idle, BeginPlayback, EndPlayback, Erased, PieceAttack, RespawnSpawned, SortAndRespawn, Special, Shuffle,
    EnemiesBehaviour, EnemySkill, EnemyAttack, HeroSkill, Buff, UseBattleItem, Result, Continue,
}
