/*
 * Draws the footer's columns of links from a list that is built once the dashboard is known. An
 * entry leads to an address, runs an action or is plain text, and the markup decides which by the
 * fields that are set. Pages whose address is in the settings go through `openPortal`, while
 * screens of this application are loaded by the dashboard.
 */
import { Anchor } from "@mantine/core";
import { openPortal } from "@/base-models/portal";
import { type ComponentParams, screen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls as catalogue } from "../catalogue.texts";
import styles from "./company-links.module.css";
import { nls } from "./texts";

/**
 * With neither `onClick` nor `linkhref`, the entry is plain text, as for the lines of the bank's
 * address. If both were set, `linkhref` would win.
 */
interface Link {
  /**
   * Also the React key, so it must be unique within its section.
   */
  txt: string;
  onClick?: () => void;
  linkhref?: string;
}

/** Returns a link to an outside page, whose address is in the bank's settings. */
const outside = (txt: string, setting: string): Link => ({ txt, onClick: () => void openPortal(setting) });

/**
 * The three company links all just scroll to the top of the page. In the contact section, the
 * bank's name and each line of its address become entries of their own, followed by the help desk
 * as a link.
 */
const companyLinks = ({ dashboard }: ComponentParams): { companyLinks: { header: string; links: Link[] }[] } => ({
  companyLinks: [
    {
      header: nls.companyHeader,
      links: [nls.Home, nls.About, nls.Help].map((txt) => ({ txt, onClick: () => window.scrollTo({ top: 0 }) })),
    },
    {
      header: nls.legalHeader,
      links: [
        outside(nls.legalTerms, "TERMS_URL"),
        { txt: nls.legalPolicy, linkhref: bank.privacyPolicy },
        outside(nls.legalPress, "PRESS_URL"),
      ],
    },
    {
      header: nls.helpHeader,
      links: [
        { txt: catalogue.contlog, onClick: () => dashboard.switchModule("login") }, // in some markets, the banner has no link to the login
        { txt: nls.helpSign, onClick: () => dashboard.loadComponent("user-credentials") },
        outside(nls.helpRates, "COMPARE_RATES_URL"),
        outside(nls.helpOffers, "MEMBER_OFFERS_URL"),
        { txt: nls.locateABranch, onClick: () => dashboard.loadComponent("locator") },
      ],
    },
    {
      header: nls.contactHeader,
      links: [...[bank.name, ...bank.address].map((txt) => ({ txt })), { txt: bank.helpDesk, linkhref: bank.helpDeskLink }],
    },
  ],
});

/** The footer of the public home page. */
export default screen(companyLinks, (vm) => (
  <footer className={styles.links}>
    {vm.companyLinks.map(({ header, links }) => (
      <section key={header}>
        <h2>{header}</h2>
        <ul>
          {links.map(({ txt, onClick, linkhref }) => (
            <li key={txt}>
              {linkhref ? (
                <Anchor href={linkhref}>{txt}</Anchor>
              ) : onClick ? (
                <Anchor component="button" type="button" ta="start" onClick={onClick}>
                  {txt}
                </Anchor>
              ) : (
                txt
              )}
            </li>
          ))}
        </ul>
      </section>
    ))}
  </footer>
));
