/*
 * Frames a section of the kit: a title above one card, whose children are stacked with an even
 * gap.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { space } from '@/core/theme/layout';
import { Card, SectionTitle } from '@/ui/page/Card';

export const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <SectionTitle>{title}</SectionTitle>
    <Card style={styles.part}>{children}</Card>
  </>
);

const styles = StyleSheet.create({
  part: { gap: space.m },
});
