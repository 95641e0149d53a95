import { type Screen, screen } from "@/framework/screen";
import { signOut } from "@/framework/session/sign-out";
import { HandOver } from "./hand-over";
import { type OutsidePage, OutsidePages } from "./outside-pages";
import { nls } from "./outside-pages.texts";

const about: Record<string, string> = nls.about;

interface Texts {
  /** The question before a page opens: one for all, or by the configuration value of each. */
  redirectionMsg: string | Record<string, string>;
  heading?: string;
  confirm: string;
  cancel: string;
  /** True if the user is logged out once the page is open. */
  signsOut?: boolean;
}

/**
 * Creates a screen for a service on external pages. `pages` contains the labels of the buttons, by the configuration value with each page's
 * address.
 */
export const portalScreen = (heading: string, pages: Record<string, string>, texts: Texts, more: OutsidePage[] = []): Screen =>
  screen(
    () => ({}),
    () => (
      <OutsidePages
        pages={[
          ...Object.entries(pages).map(([property, label]) => ({
            about: about[property],
            link: (
              <HandOver
                label={label}
                property={property}
                then={texts.signsOut ? signOut : undefined}
                texts={{
                  heading: texts.heading ?? heading,
                  question: typeof texts.redirectionMsg === "string" ? texts.redirectionMsg : texts.redirectionMsg[property]!,
                  confirm: texts.confirm,
                  cancel: texts.cancel,
                }}
              />
            ),
          })),
          ...more,
        ]}
      />
    ),
    { heading },
  );
