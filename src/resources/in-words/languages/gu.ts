/*
 * Writes amounts in Gujarati, joining the word for hundred to its count.
 */
import { toWords } from "to-words/gu-IN";
import { indian } from "../indian";

export default indian(toWords, {
  scales: "કરોડ લાખ હજાર સો",
  money: "રૂપિયો રૂપિયા પૈસો પૈસા",
  only: "માત્ર",
  joined: { ઓગણિસ: "ઓગણીસ", "બે સો": "બસો", " સો(?=[_ ]|$)": "સો" },
});
