import type { ReactNode } from "react";
import { withLabel } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { nls } from "@/resources/nls/application-documents";
import styles from "./attachments.module.css";

interface Props<File> {
  /** The name of the document. */
  label: string;
  files: readonly File[];
  /** If this is missing, the files can't be deleted. */
  onDelete?: (file: File) => unknown;
  children: (file: File) => ReactNode;
}

/** The files of one document. */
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

/** A file that is stored at the bank. The user can open it. */
export const KeptFile = ({ name, remarks, onOpen }: KeptProps) => (
  <span className={styles.sent}>
    <CallButton data-printed variant="transparent" title={nls.documentDownloadClickTitle} onClick={onOpen}>
      {name}
    </CallButton>
    {remarks && <small>{remarks}</small>}
  </span>
);
