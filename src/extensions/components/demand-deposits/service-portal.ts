import { portalScreen } from "@/framework/elements/api/links/portal-screen";

type Given = Parameters<typeof portalScreen>;

/**
 * Creates a screen for a service on external pages. Unlike in `portalScreen`, the question before a page opens has the text of its confirm
 * button as its heading.
 */
export const servicePortal = (heading: Given[0], pages: Given[1], texts: Given[2], more?: Given[3]) =>
  portalScreen(heading, pages, { ...texts, heading: texts.confirm }, more);
