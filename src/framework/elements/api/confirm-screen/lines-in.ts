import { joinTexts, withLabel } from "@/base-models/formatters";

/** Returns an element's text. The browser puts texts that are below each other on separate lines, which are joined here. */
const wordsOf = (element: Element): string =>
  // biome-ignore lint/performance/useDomNodeTextContent: only `innerText` separates texts that are apart
  joinTexts(((element as HTMLElement).innerText ?? element.textContent).split("\n").map((line) => line.trim()));

const kinds = "h2, h3, h4, p, dl > div, tbody tr";

/** Returns an element's text, with a line for each heading, paragraph and row. */
export const linesIn = (place: Element): string[] =>
  [...place.querySelectorAll(kinds)].flatMap((line) => {
    if (line.matches("dl > div")) return withLabel(wordsOf(line.children[0]!), wordsOf(line.children[1]!));
    if (!line.matches("tr")) return line.closest("td, dd") ? [] : wordsOf(line);
    const cells = [...line.querySelectorAll<HTMLElement>(":scope > td[data-label]")];
    return joinTexts(cells.map((cell) => wordsOf(cell) && withLabel(cell.dataset.label!.replace(/\s+/g, " "), wordsOf(cell)))) || [];
  });
