/*
 * Looks up the status of one user by name and offers a button to the update screen. The name lives
 * in an observable and the result in a separate reading. Searching starts the reading, and editing
 * the name clears it, so an old status is never shown beside a newly typed name. The result rows
 * and the button both take the name from the same observable, which carries it into the update
 * form. The notes for staff stay visible whether or not a search was made.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { dropBlanks } from "@/framework/elements/api/fields/drop-blanks";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../brimdigital-status.texts";
import { fetchUserStatus } from "../model";
import { Notes } from "../notes";

/** Shows a user's status in the bank's app for companies, and leads to changing it. */
export default screen(
  () => ({ asked: observable({ userName: "" }), status: reading(fetchUserStatus) }),
  ({ asked, status }) => (
    <>
      <FormPage
        submit={generic.common.search}
        onSubmit={() => {
          // Runs before the read, so that the request, the Username row and the button's parameter
          // all use the name as this step leaves it. Doing it later would let the lookup and the
          // display differ.
          dropBlanks(asked);
          return status.read(asked.userName);
        }}
      >
        <FormSection>
          <TextField
            label={nls.username}
            required={nls.usernameMissing}
            maxLength={40}
            {...field(asked, "userName", () => status.clear())}
          />
        </FormSection>
      </FormPage>
      <Results reading={status}>
        <Loaded reading={status}>
          {(current) => (
            <PageSection>
              <Rows
                rows={[
                  { label: nls.username, value: asked.userName },
                  { label: nls.current, value: current },
                ]}
              />
              <ScreenButton mt="md" to="update-brimdigital" params={{ userName: asked.userName }}>
                {nls.updateHeader}
              </ScreenButton>
            </PageSection>
          )}
        </Loaded>
      </Results>
      <Notes />
    </>
  ),
  { heading: nls.inquiryHeader },
);
