using static SlimeFarm.OptionLines;

namespace SlimeFarm;

/// <summary>The options of a farm that lives in a frame on the desktop and is scrolled there.</summary>
public sealed class DesktopFrameOptions : UIComponentBase
{
    readonly Switch _toggleFrameMode = new() { Name = "FrameMode" };
    readonly SliderBar _sliderFrameWidth = new() { Name = "FrameWidth", Min = 4, Max = 16, WholeNumbers = true, Grow = 1 };
    readonly Text _textFrameLength = new() { Name = "FrameLength", Style = Theme.Button, Color = Theme.Ink };
    readonly Row _frameWidthLine;
    readonly SliderBar _sliderWindowTransparent = new() { Name = "WindowTransparent", Min = 0.05f, Value = 1, Grow = 1 };
    readonly Text _textWindowTransparent = new("100%") { Name = "WindowTransparentPercent", Style = Theme.Button, Color = Theme.Ink };
    readonly PictureSizeTabs _resolutions = new() { Name = "PictureSize" };
    readonly SliderBar _sliderDragScrollSpeed = new() { Name = "DragScrollSpeed", Grow = 1 };
    readonly SliderBar _sliderEdgeScrollSpeed = new() { Name = "EdgeScrollSpeed", Grow = 1 };

    public DesktopFrameOptions()
    {
        _frameWidthLine = Line("Options.FrameWidth", _sliderFrameWidth, _textFrameLength);
        Add(Group(
            Line("Options.FrameMode", _toggleFrameMode), _frameWidthLine,
            Line("Options.Opacity", _sliderWindowTransparent, _textWindowTransparent), Line("Options.PictureSize", _resolutions),
            Line("Options.DragScrollSpeed", _sliderDragScrollSpeed), Line("Options.EdgeScrollSpeed", _sliderEdgeScrollSpeed)));
        _toggleFrameMode.Changed = isOn =>
        {
            ShowFrameWidth();
            WorldMessageBroker.Publish(new ChangeFrameMode(isOn));
        };
        _sliderFrameWidth.Changed = width =>
        {
            ShowFrameWidth();
            WorldMessageBroker.Publish(new ChangeFrameWidth((int)width));
        };
        _sliderWindowTransparent.Changed = alpha =>
        {
            _textWindowTransparent.Value = $"{alpha * 100:0}%";
            WorldMessageBroker.Publish(new ChangeWindowTransparent(alpha));
        };
        _resolutions.Changed = static index => WorldMessageBroker.Publish(new ChangeResolution(index));
        _sliderDragScrollSpeed.Changed = speed => ChangeScrolling(setting => setting.MouseRDragScrollSpeed = speed);
        _sliderEdgeScrollSpeed.Changed = speed => ChangeScrolling(setting => setting.MouseEdgeScrollSpeed = speed);
    }

    public override void Refresh(GameStage currentStage)
    {
        var setting = currentStage.Data.Player.Context.Setting;
        _toggleFrameMode.SetSilently(setting.WindowSystem.IsFrameMode);
        _sliderFrameWidth.Value = setting.WindowSystem.FrameWidth;
        ShowFrameWidth();
        _sliderDragScrollSpeed.SetSilently(setting.MouseRDragScrollSpeed);
        _sliderEdgeScrollSpeed.SetSilently(setting.MouseEdgeScrollSpeed);
        _resolutions.Show(setting.WindowSystem.PixelPerUnit);
    }

    void ShowFrameWidth()
    {
        _frameWidthLine.Visible = _sliderFrameWidth.Enabled = _toggleFrameMode.IsOn;
        _textFrameLength.Value = $"{_sliderFrameWidth.Value:0}";
    }

    void ChangeScrolling(Action<GameStageDataPlayer_Setting> change)
    {
        if (CurrentStage is not { } stage)
            return;
        change(stage.Data.Player.Context.Setting);
        UIMessageBroker.Publish(new UIMsgSettingGameOptionChanged(UIMsgSettingGameOptionChanged.EModifiedOption.ScrollSensitivity));
    }
}
