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
}

/** Ways to the pages of others, each beside what it is good for. */
export const OutsidePages = ({ pages }: { pages: readonly OutsidePage[] }) => {
  const offered = pages.filter(({ link }) => link);
  if (!offered.length) return <EmptyState title={nls.none} />;
  return (
    <PageSection>
      <ul className={styles.pages}>
        {offered.map(({ about, link }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a screen's pages never change
          <li key={at}>
            {about && <p>{about}</p>}
            {link}
          </li>
        ))}
      </ul>
      <small>{nls.newWindow}</small>
    </PageSection>
  );
};
