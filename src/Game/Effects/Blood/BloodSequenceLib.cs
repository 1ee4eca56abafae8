namespace Linxi.Game;

/// <summary>The pools of blood sequences, by template. They outlive the sequences' scenes.</summary>
sealed class BloodSequenceLib
{
    readonly Dictionary<string, BloodSequenceList> listDict = [];

    public BloodSequence? Get(string name) => listDict.GetValueOrDefault(name)?.Get();

    public void Add(string name, BloodSequence bloodSeq)
    {
        if (!listDict.TryGetValue(name, out var list)) listDict[name] = list = new BloodSequenceList();
        list.Add(bloodSeq);
    }
}

/// <summary>The pool of one template, in order of creation.</summary>
sealed class BloodSequenceList
{
    const int Max = 10;

    readonly List<BloodSequence> bloodList = [];

    /// <summary>A free sequence; null while the pool may grow; else the first, even if it is playing.</summary>
    public BloodSequence? Get()
    {
        bloodList.RemoveAll(static sequence => sequence.Alive() == null);
        return bloodList.Find(static sequence => sequence.isAvailable) ?? (bloodList.Count < Max ? null : bloodList[0]);
    }

    public void Add(BloodSequence bloodSeq) => bloodList.Add(bloodSeq);
}
