import { toWords } from "to-words/fr-FR";
import type { InWords } from "../in-words";

const nouns = { rupees: ["roupie", "roupies"], paise: ["paisa", "paisas"] };

/** The library capitalises each word, writes "deux cents mille" and "quatre-vingt millions", and uses only masculine forms. */
const french: InWords = {
  counted(number, noun) {
    const words = toWords(number)
      .toLowerCase()
      .replace("cents mille", "cent mille")
      .replace(/quatre-vingt (?=[mb]illi)/g, "quatre-vingts ");
    if (!noun) return words;
    const said = noun === "rupees" ? words.replace(/\bun$/, "une") : words;
    return `${said.replace(/illi\w+$/, "$& de")} ${nouns[noun][number > 1 ? 1 : 0]}`;
  },
  and: " et ",
  only: "",
};

export default french;
