/*
 * Derives tablet size, orientation fit and an encoded model name from the current world's device,
 * which is looked up at each use.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    private static Device Device => World.Current.Device;

    public static bool IsTablet()
    {
        var shorterSide = Math.Min(Device.ScreenSize.X, Device.ScreenSize.Y);
        // A size or density of 0 means no tablet and never reaches the division. 1600 dots at 320
        // per inch make 5 inches.
        return shorterSide > 0 && Device.DotsPerInch > 0
            && shorterSide / Device.DotsPerInch > Constants.MIN_SCREEN_SIZE_IN_INCHES_TO_BE_CONSIDERED_AS_TABLET;
    }

    /// <summary>A display doesn't turn, but a window can have any shape.</summary>
    public static bool FitsDisplay(OrientationMode orientationMode) =>
        orientationMode == OrientationMode.AUTO_ROTATE || (orientationMode == OrientationMode.PORTRAIT_LOCK) == Device.IsDisplayPortrait;

    public static string GetBase64DeviceModelName() => Device.Model is "" or "n/a"
        ? "unknown"
        : ToBase64(Device.Model);
}
