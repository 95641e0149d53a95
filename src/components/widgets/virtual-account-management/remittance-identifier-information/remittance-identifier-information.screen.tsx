/*
 * Shows a table of remitter lists, each with its name, its ID and the ranges of remitter IDs that
 * belong to it. The IDs arrive as one flat list without the closed ones, and the reading groups
 * them by list before the table gets them. A list whose IDs are all closed therefore doesn't
 * appear.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { remitterRangeText } from "@/records/remitter-range-text";
import { fetchRemitterIdentifiersList } from "../model";
import { nls } from "./texts";

/** The remitter lists with their IDs. */
export default screen(
  () => ({
    lists: reading(async () => {
      const ids = await fetchRemitterIdentifiersList();
      // Keeps one entry for each list, in the order in which the lists first occur. If a list
      // comes with different names, the last one wins.
      const names = new Map(ids.map(({ remitterListId, remitterListName }) => [remitterListId, remitterListName]));
      // The name and the ID share a cell. Records of the lists L1, L2 and L1 give two rows, and
      // the first of them holds two ranges.
      return [...names].map(([id, name]) => ({
        name: [name, id],
        ids: ids.filter(({ remitterListId }) => remitterListId === id).map(remitterRangeText),
      }));
    }),
  }),
  ({ lists }) => (
    <PageSection
      heading={nls.title}
      aside={
        <Group gap="xs">
          <ScreenButton size="xs" variant="default" to="virtual-identifiers-create">
            {nls.createRemitterList}
          </ScreenButton>
          <ScreenButton size="xs" variant="default" to="remittance-search">
            {nls.viewRemitterId}
          </ScreenButton>
        </Group>
      }
    >
      <Loaded reading={lists}>
        {(all) => (
          <Table
            label={nls.title}
            rows={all}
            columns={[
              { key: "name", label: nls.listNameAndId },
              { key: "ids", label: nls.mappedId },
            ]}
            pageSize={5}
            empty={<EmptyState title={nls.noData} text={nls.subData} />}
          />
        )}
      </Loaded>
    </PageSection>
  ),
  { reads: "lists" },
);
