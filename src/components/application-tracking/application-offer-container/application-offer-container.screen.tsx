import { Component } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import type { TrackedKeys } from "@/records/applications";
import { nls } from "../application-offer/texts";
import { Return } from "../follow-up";
import type { Tracked } from "../tracked";

/** The bank's offer on a page of its own, opened from the application's pending actions. */
export default screen(
  ({ rootModel: tracked }: ComponentParams<TrackedKeys, Tracked>) => ({ tracked }),
  ({ tracked }) => (
    <>
      <Component name="application-offer" rootModel={tracked} />
      <Return />
    </>
  ),
  { heading: nls.offerAccept },
);
