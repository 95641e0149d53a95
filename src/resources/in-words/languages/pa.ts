/*
 * Writes amounts in Punjabi, replacing some of the library's number words and word endings.
 */
import { toWords } from "to-words/pa-IN";
import { indian } from "../indian";

export default indian(toWords, {
  scales: "ਕਰੋੜ ਲੱਖ ਹਜ਼ਾਰ ਸੌ",
  money: "ਰੁਪਇਆ ਰੁਪਏ ਪੈਸਾ ਪੈਸੇ",
  only: "ਮਾਤਰ",
  joined: { ਉਨੀ: "ਉੱਨੀ", ਪੰਜੱਤੀ: "ਪੈਂਤੀ", ਸੰਤੀ: "ਸੈਂਤੀ", ਉਣੱਠ: "ਉਣਾਹਠ", ਹਟ: "ਹਠ" },
});
