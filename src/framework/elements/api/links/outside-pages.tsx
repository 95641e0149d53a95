import type { ReactNode } from "react";
import { EmptyState } from "../display/empty-state";
import { PageSection } from "../display/page-section";
import styles from "./outside-pages.module.css";
import { nls } from "./outside-pages.texts";

export interface OutsidePage {
  /** Says what users can do there. */
  about?: string;
  /** The link to the page. Without one, the page isn't shown. */
  link: ReactNode;
  /** True if the page is the bank's own, and opens in this window. */
  own?: boolean;
}

const List = ({ pages }: { pages: readonly OutsidePage[] }) => (
  <ul className={styles.pages}>
    {pages.map(({ about, link }, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a screen's pages never change
      <li key={at}>
        {about && <p>{about}</p>}
        {link}
      </li>
    ))}
  </ul>
);

/** Shows links to external pages, each with a text about what users can do there. */
export const OutsidePages = ({ pages }: { pages: readonly OutsidePage[] }) => {
  const offered = pages.filter(({ link }) => link);
  if (!offered.length) return <EmptyState title={nls.none} />;
  const [own, others] = [offered.filter(({ own }) => own), offered.filter(({ own }) => !own)];
  return (
    <>
      {own.length > 0 && (
        <PageSection>
          <List pages={own} />
        </PageSection>
      )}
      {others.length > 0 && (
        <PageSection>
          <List pages={others} />
          <small>{nls.newWindow}</small>
        </PageSection>
      )}
    </>
  );
};
