namespace SlimeFarm;

/// <summary>What a lesson shows. Its texts stay references: the player may change the language meanwhile.</summary>
public interface ITutorialPresenter
{
    /// <summary>Takes the place of all that was shown before.</summary>
    void ShowFinger(string targetId, LocalizedString textMessage, bool showLeftClick, bool showRightClick);

    /// <summary>Words, frame and way go with it.</summary>
    void HideFinger();

    void ShowHighlight(string targetId, LocalizedString textMessage);

    void HideHighlight();

    /// <summary>The guide's face beside the words.</summary>
    void ShowNpc(UINpcPortraitImage.EType type);

    bool IsShowUI(EUIPanel panelType);

    GameStageContext GetCurrentStageContext();

    /// <summary>While their target is out of reach, finger and frame go to the last thing on this way that can be clicked.</summary>
    void ShowWay(IReadOnlyList<TutorialWaypoint> way);
}
