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
  /** What the certificate is to be about. */
  fields: ReactNode;
  reading: Reading<T>;
  /** Shows the certificate; nothing to download where it gives nothing. */
  children: (certificate: T) => ReactNode;
  download: () => Promise<unknown>;
  /** The document asks for a password when it is opened. */
  locked?: boolean;
}

/** A certificate that is looked at first and then downloaded. */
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
