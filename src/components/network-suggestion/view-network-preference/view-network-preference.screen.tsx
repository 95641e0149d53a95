/*
 * Reads the bank's region and, for India, the positions of the payment networks, and shows them in
 * a table. One reading supplies both, so the region and the rows arrive together and the page can
 * choose between the table and a message. Buttons below the table lead to the two flows that
 * change the positions and the rule parameters.
 */
import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { device } from "@/base-models/device";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Help } from "@/framework/elements/api/display/help";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { fetchPriority, fetchRegion } from "../model";
import { nls } from "../texts";

const { networkPreference: texts, networkRule } = nls;

/** Shows the order in which networks are suggested for payments to other banks. */
export default screen(
  () => ({
    preferences: reading(async () => {
      // The region has to be known first, as it decides whether the second request is made at all.
      const region = await fetchRegion();
      // Elsewhere the list is empty and the positions aren't requested. The view checks the region
      // again rather than the length of the list, so an Indian bank without networks still gets
      // the table and its buttons, not the message about the region.
      return { region, priorities: region === "INDIA" ? await fetchPriority() : [] };
    }),
  }),
  ({ preferences }, dashboard) => (
    <Help topic="view-network-preference">
      <Loaded reading={preferences}>
        {({ region, priorities }) =>
          region === "INDIA" ? (
            <>
              <p>{texts.networkInfo}</p>
              <Table
                label={texts.networkPreferenceDefinition}
                rows={priorities}
                columns={[
                  { key: "networkType", label: texts.resolvedNetwork },
                  { key: "priority", label: texts.priority },
                ]}
              />
              <Group mt="md">
                <ScreenButton to="edit-network-preference" params={{ priorities }}>
                  {generic.common.edit}
                </ScreenButton>
                <ScreenButton variant="default" to="edit-network-rule">
                  {networkRule.header}
                </ScreenButton>
                {device.large && (
                  <Button variant="default" onClick={() => dashboard.switchModule()}>
                    {generic.common.cancel}
                  </Button>
                )}
              </Group>
            </>
          ) : (
            <p>{texts.errorMessage}</p>
          )
        }
      </Loaded>
    </Help>
  ),
  { heading: texts.header, reads: "preferences" },
);
