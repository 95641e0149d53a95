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
  /** The customer leaves for good: the session here ends. */
  signsOut?: boolean;
}

/** A screen for a service that lives on outside pages: its heading and, by the configuration value of each page, a button's text. */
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
