/*
 * Shows the map input in the gallery with three sample places around a centre in Pune. The centre
 * and radius live in an observable outside the component, so the exhibit responds to the user like
 * a real form.
 */
import { Box } from "@mantine/core";
import { observable, observableRef } from "mobx";
import type { ListedPlace, Position } from "@/base-models/positions";
import { field } from "../fields/field";
import type { Exhibits } from "../gallery/exhibits";
import { MapInput } from "./map-input";

const place = (type: string, name: string, latitude: number, longitude: number): ListedPlace => ({
  type,
  name,
  geoCoordinate: { latitude, longitude },
  postalAddress: { line1: "12 Station Road", line2: "Camp", city: "Pune" },
});

/**
 * With `observableRef`, only replacing the whole centre is noticed, not a change to its latitude
 * or longitude.
 */
const search = observable({ centre: { latitude: 18.52, longitude: 73.85 } as Position, radius: 2.5 }, { centre: observableRef });

export default {
  MapInput: {
    "Around a position": (
      <Box h="24rem">
        <MapInput
          centre={field(search, "centre")}
          radius={field(search, "radius")}
          places={[
            place("BRANCH", "Pune Main Branch", 18.528, 73.858),
            place("ATM", "Camp", 18.513, 73.861),
            place("ATM", "Deccan", 18.516, 73.839),
          ]}
        />
      </Box>
    ),
  },
} satisfies Exhibits;
