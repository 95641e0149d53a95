/*
 * Holds the texts for leaving to the trading portal, which other portal screens reuse. The notes
 * have no full stop, as the screens add it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("trade-account-opening", {
  cardTradeOpenHeading: "Apply for Trade",
  note: "Note",
  continue: "Continue",
  note1: "This page will redirect you to Brimora Instant Trade account Opening Portal",
  note2: "Please ensure your pop up blocker is turned off",
});
