/**
 * Returns the Arabic texts for credit card summaries and inactive cards. The name summary is used
 * at three levels: section, group and title.
 */
export const translations = () => ({
  "inactive-cc-list": { inactiveCards: { cardHeading: "البطاقات غير النشطة", card_description: "البطاقات", card_viewall: "عرض الكل" } },
  summary: {
    summary: {
      summary: "ملخص",
      cardTitle: "بطاقات الائتمان",
      totalcreditlimit: "إجمالي الحد الائتماني",
      availablecredit: "إجمالي الحد المتاح",
      noData: "ليست لديك بطاقة ائتمان لدينا.",
      bottomText: "هل تريد طلب بطاقة جديدة؟",
    },
    cardCount: "{count} من البطاقات",
  },
});
