/*
 * Offers a button that shows and hides an explanation of where to find the routing and account
 * numbers, with a drawing of a check.
 */
import { Box, Button } from "@mantine/core";
import { useState } from "react";
import { nls } from "./texts";

/** Shows where the required numbers are on a check. */
export function CheckHelp() {
  const [isOpen, setOpen] = useState(false);
  // The explanation consists of a `span` with line breaks instead of paragraphs, so it remains
  // valid HTML inside a paragraph or label.
  return (
    <>
      <Button variant="subtle" size="compact-md" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
        {nls.findDetails}
      </Button>
      {isOpen && (
        <Box component="span" display="block">
          <strong>{nls.yourAccountInformation}</strong>
          <br />
          {nls.inCheckbook}
          <br />
          {nls.onEveryCheck}
          <br />
          <Check />
        </Box>
      )}
    </>
  );
}

/**
 * The numbers are samples. Each label shares its `x` with the number below it, so the two must be
 * moved together.
 */
const Check = () => (
  <svg
    viewBox="0 0 400 170"
    role="img"
    aria-label={nls.check}
    style={{ maxWidth: "28rem", width: "100%" }}
    fill="currentColor"
    fontSize="12"
  >
    <rect x="1" y="1" width="398" height="168" rx="6" fill="none" stroke="currentColor" />
    <path d="M20 50h220M20 80h280M260 110h120M310 66h70v20h-70z" fill="none" stroke="currentColor" opacity="0.4" />
    <text x="20" y="150" fontFamily="monospace" fontSize="14">
      123456789
    </text>
    <text x="160" y="150" fontFamily="monospace" fontSize="14">
      000123456789
    </text>
    <text x="20" y="130">
      {nls.routingNumber}
    </text>
    <text x="160" y="130">
      {nls.accountNumber}
    </text>
  </svg>
);
