import { Anchor, Stack, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { fetchNews } from "../model";
import { nls } from "./texts";

/** True if an address leads to a website. News come from outside, so an address could also contain a script. */
const isOnTheWeb = (url: string): boolean => /^https?:\/\//i.test(url);

export default screen(
  () => ({ news: reading(fetchNews) }),
  ({ news }) => (
    <PageSection heading={nls.heading}>
      <Loaded reading={news}>
        {(items) => (
          <Stack component="ul" p={0} m={0} style={{ listStyle: "none" }} aria-label={nls.list}>
            {items.map(({ itemId, heading, url }) => (
              <li key={itemId}>
                {isOnTheWeb(url) ? (
                  <Anchor href={url} title={nls.more} target="_blank" rel="noopener noreferrer">
                    {heading}
                  </Anchor>
                ) : (
                  <Text component="span">{heading}</Text>
                )}
              </li>
            ))}
          </Stack>
        )}
      </Loaded>
    </PageSection>
  ),
  { reads: "news" },
);
