import { AppRegistry, FlatList, Text, View } from 'react-native';

/** The yardstick of the benchmarks: as many plain rows as the address asks for, and nothing else. */
const rowCount = Number(new URLSearchParams(location.search).get('rows') ?? 20);
const rows = Array.from({ length: rowCount }, (_, index) => `第 ${index + 1} 行`);

function BarePage() {
  return (
    <FlatList
      data={rows}
      keyExtractor={(row) => row}
      renderItem={({ item }) => (
        <View style={{ height: 120, padding: 16 }} testID="bare-row">
          <Text>{item}</Text>
        </View>
      )}
    />
  );
}

AppRegistry.registerComponent('bare', () => BarePage);
AppRegistry.runApplication('bare', { rootTag: document.getElementById('root') });
