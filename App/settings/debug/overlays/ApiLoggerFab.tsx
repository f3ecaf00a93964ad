/*
 * Draws a round button that floats over its parent and opens the API logger, through the shell's
 * navigate function and not a navigation hook.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { navigate } from '../../../shell/navigation/navigation';

export const ApiLoggerFab = () => (
  <TouchableOpacity accessibilityRole="button" style={styles.button} onPress={() => navigate('ApiLogger')}>
    <Text allowFontScaling={false} style={styles.text}>
      API
    </Text>
  </TouchableOpacity>
);

/**
 * A radius of 25, half the side of 50, makes the circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 100,
    zIndex: 1,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0033E8',
    elevation: 6,
  },
  text: { fontSize: 14, fontWeight: '700', color: '#FFFFFF' },
});
