/*
 * Writes amounts in Odia, where one and several share a noun.
 */
import { toWords } from "to-words/or-IN";
import { indian } from "../indian";

export default indian(toWords, {
  scales: "କୋଟି ଲକ୍ଷ ହଜାର ଶହ",
  money: "ଟଙ୍କା ଟଙ୍କା ପଇସା ପଇସା",
  only: "ମାତ୍ର",
  joined: { ଶୂନ: "ଶୂନ୍ୟ" },
});
