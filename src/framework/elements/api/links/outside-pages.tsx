import type { ReactNode } from "react";
import { EmptyState } from "../display/empty-state";
import { PageSection } from "../display/page-section";
import styles from "./outside-pages.module.css";
import { nls } from "./outside-pages.texts";

export interface OutsidePage {
  /** What can be done there. */
  about?: string;
  /** The way there. Without one, the page isn't offered. */
  link: ReactNode;
  /** The page is the bank's own, and opens here. */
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

/** Ways to the pages of others, each beside what it is good for. */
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
