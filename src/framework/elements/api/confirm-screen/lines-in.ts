import { joinTexts, withLabel } from "@/base-models/formatters";

/** Its words, of which a browser puts those that stand below each other on lines of their own. */
const wordsOf = (element: Element): string =>
  // biome-ignore lint/performance/useDomNodeTextContent: it alone parts what stands apart
  joinTexts(((element as HTMLElement).innerText ?? element.textContent).split("\n").map((line) => line.trim()));

const kinds = "h2, h3, h4, p, dl > div, tbody tr";

/** What an element shows, a line for each heading, paragraph and row. */
export const linesIn = (place: Element): string[] =>
  [...place.querySelectorAll(kinds)].flatMap((line) => {
    if (line.matches("dl > div")) return withLabel(wordsOf(line.children[0]!), wordsOf(line.children[1]!));
    if (!line.matches("tr")) return line.closest("td, dd") ? [] : wordsOf(line);
    const cells = [...line.querySelectorAll<HTMLElement>(":scope > td[data-label]")];
    return joinTexts(cells.map((cell) => wordsOf(cell) && withLabel(cell.dataset.label!.replace(/\s+/g, " "), wordsOf(cell)))) || [];
  });
