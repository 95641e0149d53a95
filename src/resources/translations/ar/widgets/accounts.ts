/**
 * Returns the Arabic texts for the summary of a customer's accounts, with one group for each of
 * four kinds. The groups share their keys, so the same code can read any of them; loans alone adds
 * islamic_description, which also mentions financing. Each fail_safe_string contains a newline
 * that divides it into two lines.
 */
export const translations = () => ({
  "consolidated-listing": {
    "demand-deposits": {
      balance_heading_main: "إجمالي الرصيد الصافي",
      primary_description: "التوفير والجاري",
      more_info: "صفحة حساباتي",
      fail_safe_string: "اختر من مجموعة\nحساباتنا",
    },
    "term-deposits": {
      balance_heading_main: "إجمالي الرصيد الحالي",
      primary_description: "الودائع لأجل",
      more_info: "صفحة ودائعي",
      fail_safe_string: "نوّع محفظتك الاستثمارية\nبودائعنا",
    },
    loans: {
      balance_heading_main: "إجمالي المبلغ المستحق",
      primary_description: "القروض",
      islamic_description: "القروض والتمويل",
      more_info: "صفحة قروضي",
      fail_safe_string: "اختر منتجات تلبي\nاحتياجاتك المالية",
    },
    cards: {
      balance_heading_main: "إجمالي المبلغ المستحق",
      primary_description: "بطاقات الائتمان",
      more_info: "بطاقات الائتمان الخاصة بي",
      fail_safe_string: "احصل على مزايا رائعة مع\nمجموعة بطاقاتنا الائتمانية",
    },
  },
});
