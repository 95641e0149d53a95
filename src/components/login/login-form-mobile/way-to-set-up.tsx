import { Anchor, Text } from "@mantine/core";
import { useEffect, useState } from "react";
import { getInstance } from "@/base-models/platform";
import { isBankAt } from "@/base-models/platform/bank-there";
import { nls as platform } from "@/base-models/platform/stop";
import { nls } from "@/resources/nls/service-base";

/**
 * A link to the page where the bank's address was entered. It's shown if no bank responds there: the address may have been mistyped, or the
 * bank may have moved.
 */
export function WayToSetUp() {
  const [isAway, setAway] = useState(false);
  useEffect(() => {
    getInstance()
      .then((phone) => isBankAt(phone.callBehaviour("getServerURL")))
      .then((isThere) => setAway(!isThere));
  }, []);
  return (
    isAway && (
      <Text size="sm">
        {nls.noConnection} <Anchor href="configuration.html">{platform.setUp}</Anchor>
      </Text>
    )
  );
}
