import { type PageArguments, QueryParams, switchPage } from "@/base-models/page";

/** Where the login form was opened to lead to, by the login page's layout or by another screen. */
export interface Landing {
  landingModule: string;
  landingComponent: string;
  /** The user's answer to whether a watch may show the accounts, for the component that is landed on. */
  allowSnapshot?: boolean;
}

/** On to the signed-in page. Only a query is taken from where the user wanted to go, so that the way always ends on our own page. */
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
