import { portalScreen } from "@/framework/elements/api/links/portal-screen";

type Given = Parameters<typeof portalScreen>;

/** A service on outside pages, where the question before one opens is headed by what its button says. */
export const servicePortal = (heading: Given[0], pages: Given[1], texts: Given[2], more?: Given[3]) =>
  portalScreen(heading, pages, { ...texts, heading: texts.confirm }, more);
