/*
 * Writes amounts in Marathi; exactly one hundred at the end has its own word.
 */
import { toWords } from "to-words/mr-IN";
import { indian } from "../indian";

export default indian(toWords, {
  scales: "कोटी लाख हजार शे",
  money: "रुपया रुपये पैसा पैसे",
  only: "फक्त",
  joined: { "एक शे(?!_)": "शंभर", " शे(?=[_ ]|$)": "शे" },
});
