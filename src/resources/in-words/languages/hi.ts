/*
 * Writes amounts in Hindi, replacing five of the library's spellings after the words are joined.
 */
import { toWords } from "to-words/hi-IN";
import { indian } from "../indian";

export default indian(toWords, {
  scales: "करोड़ लाख हज़ार सौ",
  money: "रुपया रुपये पैसा पैसे",
  only: "मात्र",
  joined: { इक्याबन: "इक्यावन", पांच: "पाँच", तिरेपन: "तिरपन", सतासी: "सत्तासी", इक्यानबे: "इक्यानवे" },
});
