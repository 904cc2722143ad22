namespace Calyra.Solitaire;

// The numbers are stored in saved games and compared as numbers: they never change.

/// <summary>Even suits are red, odd ones black.</summary>
public enum Suit { HEART, CLUB, DIAMOND, SPADE }

public enum Rank { ACE, TWO, THREE, FOUR, FIVE, SIX, SEVEN, EIGHT, NINE, TEN, JACK, QUEEN, KING }

public enum ContainerType { UNKNOWN = 0, STOCK = 1, WASTE = 2, PILE = 3, FOUNDATION = 4, CELL = 5, PYRAMID = 6, DECK = 9 }

public enum CardPosition { UNKNOWN, TOP, BOTTOM }
