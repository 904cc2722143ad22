/*
 * Keeps a binary heap in a list, where element i has its children at 2i + 1 and 2i + 2 and no
 * parent is greater than its children.
 */
namespace Calyra.Solitaire;

/// <summary>Hands out the least element first. Which of several equal ones comes first decides which solution is found: leave it so.</summary>
public sealed class SolverPriorityQueue<T> where T : IComparable<T>
{
    private readonly List<T> elements = [];

    public bool IsEmpty => elements.Count == 0;

    public void Enqueue(T element)
    {
        elements.Add(element);
        for (var i = elements.Count - 1; i > 0;)
        {
            var parent = (i - 1) / 2;
            if (elements[i].CompareTo(elements[parent]) >= 0) break;
            Swap(i, parent);
            i = parent;
        }
    }

    public T Dequeue()
    {
        // The queue must not be empty, or this throws.
        var least = elements[0];
        elements[0] = elements[^1];
        elements.RemoveAt(elements.Count - 1);
        for (int i = 0, child = 1; child < elements.Count; i = child, child = 2 * i + 1)
        {
            if (child + 1 < elements.Count && elements[child + 1].CompareTo(elements[child]) < 0) child++;
            // An equal child rises past the sinking element, while in Enqueue an equal newcomer
            // stays below its parent.
            if (elements[i].CompareTo(elements[child]) < 0) break;
            Swap(i, child);
        }
        return least;
    }

    private void Swap(int one, int another) => (elements[one], elements[another]) = (elements[another], elements[one]);
}
