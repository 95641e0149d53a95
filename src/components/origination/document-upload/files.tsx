import type { ReactNode } from "react";
import { withLabel } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { nls } from "@/resources/nls/application-documents";
import styles from "./attachments.module.css";

interface Props<File> {
  /** The document that they are. */
  label: string;
  files: readonly File[];
  /** Without it, what was sent stays. */
  onDelete?: (file: File) => unknown;
  children: (file: File) => ReactNode;
}

/** The files that stand for one document. */
export const Files = <File extends { name: string }>({ label, files, onDelete, children }: Props<File>) =>
  files.length > 0 && (
    <ul className={styles.files} aria-label={withLabel(nls.tableHeading, label)}>
      {files.map((one, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two files may have one name
        <li key={`${at} ${one.name}`}>
          {children(one)}
          {onDelete && (
            <CallButton
              variant="subtle"
              size="compact-md"
              color="red"
              aria-label={`${nls.deleteDocumentClick} ${one.name}`}
              onClick={() => onDelete(one)}
              {...clickGuard}
            >
              {nls.deleteDocumentClick}
            </CallButton>
          )}
        </li>
      ))}
    </ul>
  );

interface KeptProps {
  name: string;
  remarks?: string;
  onOpen: () => unknown;
}

/** A file that is at the bank, to be read again. */
export const KeptFile = ({ name, remarks, onOpen }: KeptProps) => (
  <span className={styles.sent}>
    <CallButton data-printed variant="transparent" title={nls.documentDownloadClickTitle} onClick={onOpen}>
      {name}
    </CallButton>
    {remarks && <small>{remarks}</small>}
  </span>
);
