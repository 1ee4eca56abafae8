namespace Linxi.Game;

/// <summary>The mobile carriers that accept payments in a province: "1" for each that does.</summary>
public sealed class ProvinceData
{
    const string IsOpen = "1";

    public string PROVINCE = "";
    public string MM = "", MIGU = "", TELECOM = "", UNICOM = "";

    public bool HaveMM() => MM == IsOpen;

    public bool HaveMIGU() => MIGU == IsOpen;

    public bool HaveTELECOM() => TELECOM == IsOpen;

    public bool HaveUNICOM() => UNICOM == IsOpen;

    public override string ToString() => $"{PROVINCE}:{MM},{MIGU},{TELECOM},{UNICOM}";
}
