import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./interest-certificates.texts";

interface Props<T> {
  /** The fields for choosing what the certificate is about. */
  fields: ReactNode;
  reading: Reading<T>;
  /** Returns the content of the certificate. If it returns nothing, there is no certificate to download. */
  children: (certificate: T) => ReactNode;
  download: () => Promise<unknown>;
  /** True if the document is protected by a password. The user reads about it after the download. */
  locked?: boolean;
}

/** Shows a certificate, which can then be downloaded. */
export const Certificate = observer(<T,>({ fields, reading, children, download, locked }: Props<T>) => {
  const dashboard = useDashboard();
  const [isNoted, note] = useState(false);
  return (
    <>
      <FormPage losesNothing submit={nls.view} onSubmit={() => reading.read()} onCancel={null} onBack={dashboard.hideDetails}>
        <FormSection>{fields}</FormSection>
      </FormPage>
      <Results reading={reading}>
        <Loaded reading={reading}>
          {(certificate) => {
            const content = children(certificate);
            return content ? (
              <>
                {content}
                <CallButton
                  mt="md"
                  onClick={async () => {
                    await download();
                    note(!!locked);
                  }}
                >
                  {nls.download}
                </CallButton>
              </>
            ) : (
              <p role="status">{nls.noRecord}</p>
            );
          }}
        </Loaded>
      </Results>
      {isNoted && <PasswordNote texts={nls} onClose={() => note(false)} />}
    </>
  );
}) as <T>(props: Props<T>) => ReactNode;
