import { Anchor } from "@mantine/core";
import { type ComponentParams, screen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls as catalogue } from "../catalogue.texts";
import styles from "./company-links.module.css";
import { nls } from "./texts";

interface Link {
  txt: string;
  onClick?: () => void;
  linkhref?: string;
}

const companyLinks = ({ dashboard }: ComponentParams): { companyLinks: { header: string; links: Link[] }[] } => ({
  companyLinks: [
    { header: nls.companyHeader, links: [{ txt: nls.Home, onClick: () => window.scrollTo({ top: 0 }) }] },
    {
      header: nls.helpHeader,
      links: [
        { txt: catalogue.contlog, onClick: () => dashboard.switchModule("login") }, // some markets' banner has no way there
        { txt: nls.helpSign, onClick: () => dashboard.loadComponent("user-credentials") },
        { txt: nls.locateABranch, onClick: () => dashboard.loadComponent("locator") },
      ],
    },
    {
      header: nls.contactHeader,
      links: [{ txt: bank.name }, { txt: bank.helpDesk, linkhref: bank.helpDeskLink }],
    },
  ],
});

/** The foot of the public home. */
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
                <Anchor component="button" type="button" onClick={onClick}>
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
