import { type PageArguments, QueryParams, switchPage } from "@/base-models/page";

/** The screen to which the login leads. It's set by the login page's layout or by another screen. */
export interface Landing {
  landingModule: string;
  landingComponent: string;
  /** The user's answer to whether a watch may show the accounts. It's passed to the component that opens after the login. */
  allowSnapshot?: boolean;
}

/** Opens the page after the login. Only the query of `redirectUrl` is used, so that it always leads to one of the app's own pages. */
export function enter(redirectUrl: string, landing: Landing): void {
  const wanted = QueryParams.get("", redirectUrl);
  const { allowSnapshot } = landing;
  if (redirectUrl && wanted.module !== "login") switchPage(wanted, true);
  else switchPage(homeOf(landing), true, allowSnapshot === undefined ? undefined : { allowSnapshot });
}

const homeOf = ({ landingModule, landingComponent }: Landing): PageArguments =>
  landingComponent === landingModule
    ? { module: landingModule || undefined }
    : { homeModule: landingModule, homeComponent: landingComponent };
